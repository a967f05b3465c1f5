import { type ReactNode, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { eventBus } from '@/core/eventBus';
import type { FormSelector } from '@/core/forms/forms.constants';
import { FormContext } from './FieldManifold';
import { makeFocusChain } from './focusChain';

interface FormProps {
  /** The form whose fields these are, but for those that name their own. */
  formSelector: FormSelector;
  /** For screens that show how far the form is filled in. Each entry is still checked when its field is left. */
  storesWhileTyping?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Binds each input in it that has a `fieldKey` to its field of a form in the store, also inside components of a screen's
 * own. The return key goes from one to the next. Keep `validate`, options and handlers the same between renderings: then
 * an input that has not changed is not rendered again.
 */
export const Form = ({ formSelector, storesWhileTyping = false, style, children }: FormProps) => {
  const [chain, setChain] = useState(makeFocusChain);
  useLayoutEffect(() => chain.complete(() => setChain(makeFocusChain)), [chain]);
  // An open list takes the place of the keyboard.
  useEffect(() => eventBus.on('dropdownShow', chain.blur), [chain]);
  const form = useMemo(() => ({ formSelector, chain, storesWhileTyping }), [formSelector, chain, storesWhileTyping]);
  return (
    <FormContext value={form}>
      <View style={style}>{children}</View>
    </FormContext>
  );
};
