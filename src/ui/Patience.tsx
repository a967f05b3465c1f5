import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Put it over what has just come up, until the eye has had time to see that. Impatient presses were still meant for what stood
 * there before: they would choose other seats, buy them, or lead away from the cart. The steps of the checkout have
 * `usePatience`.
 */
export const Patience = () => {
  const [isOver, setOver] = useState(false);
  const [presses, countPress] = useReducer((count: number) => count + 1, 0);
  // Each press begins the time anew: one that follows without a pause is no more meant than the last.
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), 700);
    return () => clearTimeout(timer);
  }, [presses]);
  return (
    !isOver && <View onStartShouldSetResponder={always} onResponderGrant={countPress} style={StyleSheet.absoluteFill} />
  );
};

const always = () => true;
