import { StyleSheet } from 'react-native';
import { type LookOfLine, UrgencyLine } from './UrgencyLine';

export const SoldOutSection = ({ anySoldOut = false, textStyle, ...rest }: LookOfLine & { anySoldOut?: boolean }) =>
  anySoldOut ? (
    <UrgencyLine {...rest} icon="whatshot" textStyle={[styles.words, textStyle]}>
      Some Sections Sold Out
    </UrgencyLine>
  ) : null;

const styles = StyleSheet.create({ words: { textTransform: 'capitalize' } });
