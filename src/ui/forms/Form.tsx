import { Children, cloneElement, isValidElement, useEffect, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { FormSelector } from '@/core/forms/forms.constants';
import { eventBus } from '@/platform/eventBus';
import { FieldManifold } from './FieldManifold';
import type { FieldProps } from './fieldProps';
import { makeFocusChain, type FocusChain } from './focusChain';

interface FormProps {
  /** The form whose fields these are, but for those that name their own. */
  formSelector: FormSelector;
  style?: StyleProp<ViewStyle>;
  /** Inputs, wherever they stand in the layout: every element with a `fieldKey` and without children is one. */
  children: ReactNode;
}

/**
 * Binds each input in it to its field of a form in the store. The return key goes from one to the next. Keep `validate`,
 * options and handlers the same between drawings: then an input that has not changed is not rendered again.
 */
export const Form = ({ formSelector, style, children }: FormProps) => {
  const [chain] = useState(makeFocusChain);
  // An open list takes the place of the keyboard.
  useEffect(() => eventBus.on('dropdownShow', chain.blur), [chain]);
  return <View style={style}>{bindInputs(children, formSelector, chain)}</View>;
};

const bindInputs = (content: ReactNode, formSelector: FormSelector, chain: FocusChain): ReactNode => {
  let inputs = 0;

  const bind = (node: ReactNode): ReactNode => {
    if (!isValidElement<FieldProps & { children?: ReactNode }>(node)) return node;
    const { children, fieldKey, validate, validateOn, relatedFieldValues, onChangeDebounceMs } = node.props;
    if (children !== undefined && children !== null) return cloneElement(node, undefined, bindAll(children));
    if (fieldKey === undefined) return node;

    inputs += 1;
    return (
      <FieldManifold
        // Another field in the same place must not take over what was typed.
        key={`${node.key ?? ''}:${fieldKey}`}
        formSelector={node.props.formSelector ?? formSelector}
        fieldKey={fieldKey}
        validate={validate}
        validateOn={validateOn}
        relatedFieldValues={relatedFieldValues}
        onChangeDebounceMs={onChangeDebounceMs}
        chain={chain}
        place={inputs - 1}
      >
        {node}
      </FieldManifold>
    );
  };

  const bindAll = (nodes: ReactNode): ReactNode => (Array.isArray(nodes) ? Children.map(nodes, bind) : bind(nodes));

  return bindAll(content);
};
