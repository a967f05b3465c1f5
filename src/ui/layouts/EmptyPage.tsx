import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { ContentColor } from '../contentColor';
import { useTheme } from '../theme';
import { Icon } from '../widgets/Icon';
import { Text } from '../widgets/Text';

interface EmptyPageProps {
  icon: string;
  iconType?: string;
  /** What is the case, in a few words. */
  title: string;
  /** One sentence: what to do about it. */
  text?: string;
  /** The one button that leads on. */
  children?: ReactNode;
}

/** Fills a page, or what is left of it, where nothing is there or something went wrong. */
export const EmptyPage = ({ icon, iconType, title, text, children }: EmptyPageProps) => {
  const { colors } = useTheme();
  return (
    <View style={styles.page}>
      <ContentColor value={alpha(colors.text, 0.8)}>
        <Icon name={icon} iconType={iconType} size={60} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {text && <Text style={styles.text}>{text}</Text>}
      </ContentColor>
      {children && <View style={styles.button}>{children}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.xl },
  title: {
    ...TYPE.heading,
    maxWidth: 280,
    fontWeight: '500',
    textAlign: 'center',
    textTransform: 'uppercase',
    letterSpacing: 0.35,
  },
  text: { ...TYPE.body, maxWidth: 280, marginTop: SPACE.xs, textAlign: 'center' },
  button: { width: '60%', minWidth: 200, marginTop: SPACE.xl },
});
