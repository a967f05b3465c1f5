import { StyleSheet } from 'react-native';
import { COLOR } from '@/core/theme/palette';
import { useTheme } from '../theme';
import { Header, type HeaderProps } from './Header';
import { useStatusBar } from './useStatusBar';

/** A header that lies on the page's own ground, with the theme's words and no shadow. */
export const HeaderFlat = (props: HeaderProps) => {
  const { dark, colors } = useTheme();
  const ground = { backgroundColor: useFlatGround() };
  useStatusBar(dark ? 'light-content' : 'dark-content');
  return (
    <Header
      title=""
      isSearchable={false}
      {...props}
      style={ground}
      statusbarStyle={ground}
      toolbarStyle={ground}
      textStyle={[{ color: colors.text }, props.textStyle]}
      leftElement={[styles.left, { color: colors.text }]}
    />
  );
};

/** The ground of a page with such a header. */
const useFlatGround = (): string => {
  const { dark, colors } = useTheme();
  return dark ? colors.surface : COLOR.ardenza.colorOxygenTank;
};

const styles = StyleSheet.create({ left: { marginLeft: 5 } });
