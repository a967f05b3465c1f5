import { useEffect } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import { useStore } from '@/core/store/hooks';
import { COLUMN, SIZE, SPACE } from '@/core/theme/design.tokens';
import type { ScreenProps } from '@/navigation/toolkit';
import { easeInOutCubic } from '@/platform/animation';
import { setBarColor } from '@/screens/shared/navigationBar.helper';
import { pickStay } from '@/screens/shared/pickStay';
import { SearchSuggestionList } from '@/screens/shared/suggestions/SearchSuggestionList';
import { setFullTextSearchQuery } from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import { setDefaultDates } from '@/shop/search/searchWidget/searchDates.actions';
import { COLOR, Logo } from '@/ui';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { Header } from '@/ui/header/Header';
import { testIdProps } from '@/ui/testIdProps';
import { useTheme } from '@/ui/theme';
import { useFadeIn } from '@/ui/useFadeIn';
import { HomeSlice } from './HomeSlice';

const products = [
  { key: 'SHOW', icon: 'local-activity', title: 'Shows' },
  { key: 'HOTEL', icon: 'hotel', title: 'Hotels' },
  { key: 'TOUR', icon: 'terrain', title: 'Tours' },
  { key: 'ATTRACTION', icon: 'explore', title: 'Attractions' },
] as const;

type Entry = (typeof products)[number]['key'];

/** The first screen: what the city has to offer. */
export const Home = ({ navigation }: ScreenProps<'Home'>) => {
  const { dispatch, getState } = useStore();
  const { colors, dark } = useTheme();
  const { width } = useWindowDimensions();
  const opacity = useFadeIn({ duration: 800, easing: easeInOutCubic });

  useEffect(() => {
    dispatch(setDefaultDates());
    AnalyticsTracker.trackScreenView({ screenName: 'Home' });
  }, [dispatch]);
  useEffect(() => setBarColor(colors.background, !dark), [colors, dark]);

  const open = (productType: Entry) => {
    if (productType === 'HOTEL') {
      pickStay({ getState }, (stay) => navigation.navigate('HOTEL_SearchResults', stay));
      return;
    }
    reportEntry(productType);
    navigation.navigate(`${productType}_SearchResults`, { productType, sortId: 'popular' });
  };

  const search = (text: string) => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.CHANGE,
      category: 'Predictive Search',
      label: text,
      type: 'Free Text',
    });
    dispatch(setFullTextSearchQuery(text));
  };

  return (
    <Animated.View {...testIdProps('HomeScreen')} style={[styles.page, { opacity }]}>
      <BackgroundVideo />
      <Header
        title="Search..."
        style={styles.header}
        textStyle={styles.title}
        statusbarStyle={styles.clear}
        toolbarStyle={styles.clear}
        searchType="nativeHomeToolbar"
        searchable={{
          placeholder: 'What should we do...',
          onChangeText: search,
          onSearchPressed: () => reportSearchBox(ACTIONS.FOCUS, 'Predictive Search Start'),
          onSearchClosed: () => reportSearchBox(ACTIONS.CLICK, 'Predictive Search End'),
        }}
      />
      <SearchSuggestionList searchType="nativeHomeToolbar" offset={Header.HEADER}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <View style={styles.logo}>
            <Logo width={Math.min(width, SIZE.column) * 0.75} />
          </View>
          {products.map((product) => (
            <HomeSlice key={product.key} product={product} onPress={() => open(product.key)} />
          ))}
        </ScrollView>
      </SearchSuggestionList>
    </Animated.View>
  );
};

const reportEntry = (label: Exclude<Entry, 'HOTEL'>) =>
  AnalyticsTracker.trackEvent({ type: TYPES.LINK, category: 'NativeHomePage', action: ACTIONS.CLICK, label });

const reportSearchBox = (action: string, label: string) =>
  AnalyticsTracker.trackEvent({ action, category: 'Predictive Search', label, type: 'Predictive Search Box' });

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Above the curtain of the search.
  header: { zIndex: 1 },
  title: { fontWeight: '400', color: COLOR.white },
  clear: { backgroundColor: COLOR.transparent },
  content: { ...COLUMN, flexGrow: 1, paddingHorizontal: 10 },
  // As much room as the entries leave.
  logo: { flexGrow: 1, alignItems: 'center', paddingVertical: SPACE.xxl },
});
