import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { FormSelector, FormValues } from '@/core/forms/forms.constants';
import { useSelector } from '@/core/store/hooks';

export interface GeneratorProps {
  /** Fields whose values, put together, fill this one until the shopper types something else. */
  valueGenerator?: { formSelector: FormSelector; values: readonly string[] };
  valueTransformer?: (values: readonly unknown[]) => string;
  shouldUpdateValue?: (now: GeneratedValue, before: GeneratedValue) => boolean;
}

interface GeneratedValue {
  stored: unknown;
  generated: string;
}

const joined = (values: readonly unknown[]) => values.join(' ').trim();

const isUntouched: NonNullable<GeneratorProps['shouldUpdateValue']> = (now, before) => {
  if (!now.stored) return now.generated !== '';
  // The other fields may stand in the same form, whose values also change when the shopper types something else here.
  if (now.generated === before.generated) return false;
  return now.stored === before.generated || before.stored === now.generated;
};

/** Writes what other fields make of this one. Gives their form's values, if there are any to follow. */
export const useGeneratedValue = (
  { valueGenerator, valueTransformer = joined, shouldUpdateValue = isUntouched }: GeneratorProps,
  stored: unknown,
  write: (value: string) => void,
): FormValues | undefined => {
  const values = useSelector((state) => valueGenerator?.formSelector(state).values);
  const before = useRef<GeneratedValue>({ stored: undefined, generated: '' });

  const generate = useEffectEvent(() => {
    if (!valueGenerator || !values) return;
    const now = { stored, generated: valueTransformer(valueGenerator.values.map((key) => values[key])) };
    if (shouldUpdateValue(now, before.current)) write(now.generated);
    before.current = now;
  });

  useLayoutEffect(() => generate(), [values]);

  return values;
};
