import { useEffect, useState } from 'react';

/** Whether a sheet or dialog is shown. Showing one that is open already closes it and opens it again. */
export const useModalState = (
  initial: boolean,
): readonly [isVisible: boolean, setVisible: (visible: boolean) => void] => {
  const [state, setState] = useState<'hidden' | 'shown' | 'reopening'>(initial ? 'shown' : 'hidden');

  useEffect(() => {
    if (state !== 'reopening') return undefined;
    const timer = setTimeout(() => setState('shown'), 0);
    return () => clearTimeout(timer);
  }, [state]);

  return [
    state === 'shown',
    (visible) => setState((before) => (visible ? (before === 'hidden' ? 'shown' : 'reopening') : 'hidden')),
  ];
};
