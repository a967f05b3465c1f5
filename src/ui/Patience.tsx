import { StyleSheet, View } from 'react-native';
import { useElapsed } from './useElapsed';

/**
 * Put it over what has just come up, until the eye has had time to see that. An impatient second press was still meant for what
 * stood there before: it would choose other seats, buy them, or lead away from the cart. The steps of the checkout have
 * `usePatience`.
 */
export const Patience = () => !useElapsed(700, true) && <View style={StyleSheet.absoluteFill} />;
