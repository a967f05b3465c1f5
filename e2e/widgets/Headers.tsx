import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { useDispatch } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { CONSTANTS } from '@/shop/cart/cart.constants';
import { setDefaultDates } from '@/shop/search/searchWidget/searchDates.actions';
import { Header } from '@/ui/header/Header';

const items = { labels: ['Edit', 'Remove all'] };

/** The toolbar of the app, with all that it can hold. */
export const Headers = () => {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setDefaultDates());
    dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true }));
    dispatch({ type: CONSTANTS.LOAD_CART, payload: { OrderItems: { OrderItem: [{}, {}] } } });
  }, [dispatch]);
  return (
    <View style={styles.wide}>
      <Header title="Account Information" isSearchable={false} />
      <Header title="A title that is far too long for the bar of a phone" leftIcon="close" isSearchable={false} />
      <Header
        title="Shows"
        searchType="a"
        rightIcons={['tune', 'date-range']}
        enableListHeader
        useSingleDay
        productType="SHOW"
      />
      <Header
        title="Hotels"
        searchType="c"
        rightIcons={['filter-list', 'date-range']}
        enableListHeader
        productType="HOTEL"
      />
      <Header title="Orders" isSearchable={false} cart={false} rightIcons={{ actions: 'share', menu: items }} />
      <Header
        title="Search..."
        searchType="b"
        searchable={{ placeholder: 'What should we do...' }}
        textStyle={{ fontWeight: 'normal' }}
      />
      <Header
        title="Silk & Ember"
        isSearchable={false}
        statusbarStyle={styles.light}
        toolbarStyle={styles.light}
        textStyle={{ color: COLOR.grey800 }}
        leftElement={{ color: COLOR.grey800 }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  wide: { marginHorizontal: -SPACE.lg, gap: SPACE.lg },
  light: { backgroundColor: COLOR.ardenza.colorOxygenTank },
});
