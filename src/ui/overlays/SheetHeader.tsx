import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { IconToggle } from '../pressables/IconToggle';
import { useTheme } from '../theme';
import { Text } from '../widgets/Text';
import { ModalManager } from './ModalManager';

interface SheetHeaderProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** A quiet line under the title. */
  detail?: string;
  /** For a sheet that is not `Modal`. */
  onClose?: () => void;
  /** At the right of the title, or in place of it. */
  children?: ReactNode;
}

/** The top of a sheet, as its `HeaderComponent`: the icon that closes it and, with a line below, what it is about. */
export const SheetHeader = ({
  title,
  titleStyle,
  detail,
  onClose = () => ModalManager.dismiss(),
  children,
}: SheetHeaderProps) => {
  const { colors } = useTheme();
  const isBare = !title && !children;
  return (
    <View style={[styles.header, !isBare && [styles.lined, { borderBottomColor: colors.hairline }]]}>
      <IconToggle name="close" aria-label="Close" color={colors.text} onPress={onClose} />
      {title && (
        <View style={styles.words}>
          <Text role="heading" style={[TYPE.heading, titleStyle]}>
            {title}
          </Text>
          {detail && <Text style={[TYPE.row, styles.detail, { color: colors.quiet }]}>{detail}</Text>}
        </View>
      )}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: SPACE.sm,
    minHeight: 48,
    paddingRight: SPACE.lg,
    // The glyph, not the area around it, stands at the inner edge of the sheet.
    paddingLeft: SPACE.lg - 6,
  },
  lined: { paddingTop: SPACE.sm, paddingBottom: SPACE.md, borderBottomWidth: 1 },
  words: { flex: 1 },
  detail: { fontWeight: '400' },
});
