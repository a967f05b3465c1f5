import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNativeEnvInfo, isProductionBuild } from '@/core/environment/envInfo';
import { useSelector } from '@/core/store/hooks';
import { DARK_THEME, LIGHT_THEME } from '@/core/theme/app.theme';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { getCodePushBundleVersion } from '@/navigation/navigation.selectors';
import { AppContext } from '@/screens/AppContext';
import { useServerStatus } from '@/screens/shared/useServerStatus';
import { ICON_TYPES, IconToggle, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** Which build this is. Developers also see the server, and can change the theme. */
export const DrawerVersions = () => {
  const { colors } = useTheme();
  const label = useSelector(getCodePushBundleVersion);
  if (isProductionBuild && !label) return null;
  return (
    <View style={[styles.footer, { borderTopColor: colors.hairline }]}>
      {!isProductionBuild && (
        <View style={styles.row}>
          <ThemeToggle />
          <ServerName />
        </View>
      )}
      {label && <Text style={styles.label}>{label}</Text>}
    </View>
  );
};

const ServerName = () => {
  const [server] = useServerStatus();
  return <Text style={styles.label}>{`${getNativeEnvInfo('ENV') ?? ''} - ${server}`.toUpperCase()}</Text>;
};

export const ThemeToggle = () => {
  const { dark, colors } = useTheme();
  const app = useContext(AppContext);
  return (
    <IconToggle
      name={dark ? 'lightbulb-outline' : 'lightbulb'}
      iconType={dark ? ICON_TYPES.MATERIAL_COMMUNITY : ICON_TYPES.FOUNDATION}
      aria-label={dark ? 'Use the light theme' : 'Use the dark theme'}
      color={colors.text}
      onPress={() => app?.updateTheme(dark ? LIGHT_THEME : DARK_THEME)}
    />
  );
};

const styles = StyleSheet.create({
  footer: { alignItems: 'center', padding: SPACE.sm, borderTopWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  label: { ...TYPE.caption, lineHeight: 24 },
});
