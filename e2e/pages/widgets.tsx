/**
 * The widgets, each in its states, in both themes. `/widgets.html` lists the sections; `?section=NAME&theme=dark` shows
 * one of them. A section is a component in `e2e/widgets/`, named in `sections.ts` there.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Hosts } from '@/app/Hosts';
import { createAppStore } from '@/app/store';
import { storageLoaded } from '@/core/store/storageLoaded';
import { storeHolder } from '@/core/store/storeHolder';
import { DARK_THEME, LIGHT_THEME, themeOf } from '@/core/theme/app.theme';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { changeTheme } from '@/navigation/navigation.actions';
import { createContainer, createStack } from '@/navigation/toolkit';
import { registerApp } from '@/platform/appRegistry';
import { loadFonts } from '@/platform/fonts';
import { Button, COLOR, IconToggle, Surface, Text } from '@/ui';
import { ThemeProvider } from '@/ui/theme';
import { sections } from '../widgets/sections';

const query = new URLSearchParams(globalThis.location.search);

const Page = () => {
  const [name, setName] = useState(query.get('section') ?? '');
  const [themeId, setThemeId] = useState(query.get('theme') ?? LIGHT_THEME);
  const theme = themeOf(themeId);
  const Section = sections[name];

  const switchTheme = () => {
    const next = theme.dark ? LIGHT_THEME : DARK_THEME;
    storeHolder.store?.dispatch(changeTheme(next));
    setThemeId(next);
  };

  return (
    <ThemeProvider theme={theme}>
      <Surface style={styles.page}>
        <View style={[styles.bar, { backgroundColor: theme.colors.night }]}>
          {Section && <IconToggle name="arrow-back" aria-label="Back" onPress={() => setName('')} />}
          <Text role="heading" style={styles.title}>
            {Section ? name : 'Widgets'}
          </Text>
          <IconToggle name="brightness-6" aria-label="Other theme" onPress={switchTheme} />
        </View>
        <ScrollView contentContainerStyle={styles.content}>
          {Section ? (
            <Section />
          ) : (
            <View role="list" style={styles.list}>
              {Object.keys(sections).map((other) => (
                <Button key={other} title={other} onPress={() => setName(other)} />
              ))}
            </View>
          )}
        </ScrollView>
      </Surface>
    </ThemeProvider>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', height: SIZE.toolbar, paddingHorizontal: SPACE.sm },
  title: { ...TYPE.bar, flex: 1, marginHorizontal: SPACE.sm, color: COLOR.white },
  list: { gap: SPACE.sm },
  content: { padding: SPACE.lg, gap: SPACE.md },
});

/** Bars and the wizard look at the screen that they are on. */
const Navigators = createContainer(createStack({ Widgets: { screen: Page } }, { initialRoute: 'Widgets' }));

createAppStore();
// After the saved state, which brings the theme of the last visit.
void storageLoaded.then(() => storeHolder.store?.dispatch(changeTheme(query.get('theme') ?? LIGHT_THEME)));
void loadFonts().then(() => {
  const { store } = storeHolder;
  if (!store) return;
  registerApp('Widgets', () => (
    <Hosts store={store}>
      <Navigators screenProps={{}} />
    </Hosts>
  ));
});
