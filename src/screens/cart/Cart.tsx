import { Fragment, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useTimedSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { useDidUpdateEffect } from '@/core/util/timing';
import { useIsInFront } from '@/navigation/toolkit';
import { animateNextLayout } from '@/platform/animation';
import { moveFocus } from '@/platform/focus';
import { useInsets } from '@/platform/safeArea';
import { EmptyCart } from '@/screens/shared/cart/EmptyCart';
import { restoreCart } from '@/screens/shared/cart/restoreCart';
import { UpsellPanel } from '@/screens/shared/cart/UpsellPanel';
import { useCartErrors } from '@/screens/shared/cart/useCartErrors';
import { loadProductsOf } from '@/shop/cart/cart.load';
import { cartItemsSelector, isProcessingCart } from '@/shop/cart/cart.selectors';
import { isHotelItem } from '@/shop/cart/lines/cartItem.selectors';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { Divider, Indicator } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { useScrollOffset } from '@/ui/layouts/scrollLinked/scrollLinked';
import { CartItem } from './activity/CartItem';
import { ContinueCheckoutHeader, headerHeight } from './ContinueCheckoutHeader';
import { CartItemHotel } from './hotel/CartItemHotel';

/** What the shopper is about to buy. */
export const Cart = () => {
  const dispatch = useDispatch();
  const items = useSelector(cartItemsSelector);
  const isProcessing = useSelector(isProcessingCart);
  const isUnderWay = useIsUnderWay();
  const isInFront = useIsInFront();
  const isBusy = isProcessing || isUnderWay;

  const [wasLoaded, setLoaded] = useState(false);
  const load = useCallback(() => dispatch(restoreCart()).then(() => setLoaded(true)), [dispatch]);

  // Ahead of the load, which clears a failure whether it was told or not.
  useCartErrors();
  // While the cart is being paid, the service may call it booked before the app hears of it.
  useEffect(() => {
    if (isInFront && !isUnderWay) void load();
  }, [load, isInFront, isUnderWay]);
  // Tickets from a link come without anything of their product.
  useEffect(() => void dispatch(loadProductsOf(items)), [dispatch, items]);
  // Cards that come or go slide into place.
  useDidUpdateEffect(() => animateNextLayout());

  // The button that removed a line has gone with it.
  const content = useRef<View>(null);
  const count = useRef(items.length);
  useEffect(() => {
    if (isBusy) return;
    if (items.length < count.current) moveFocus(content.current);
    count.current = items.length;
  }, [items.length, isBusy]);

  return (
    <LayoutStaticHeader title="Cart">
      <Indicator fullScreen shouldDisplay={isBusy}>
        <View ref={content} collapsable={false} role="group" aria-label="Items" tabIndex={-1} style={styles.content}>
          {items.length > 0 ? <FilledCart /> : <EmptyCart isSettled={wasLoaded && !isBusy} onRetry={load} />}
        </View>
      </Indicator>
    </LayoutStaticHeader>
  );
};

const FilledCart = () => {
  const items = useSelector(cartItemsSelector);
  const paddingTop = useTimedSelector(headerHeight);
  const { bottom } = useInsets();
  const { offset, onScroll } = useScrollOffset();
  const count = items.length;

  // A new line is to be found, and over a single one the header is always whole.
  const list = useRef<ScrollView>(null);
  const countBefore = useRef(count);
  useEffect(() => {
    if (count > countBefore.current || count === 1) {
      list.current?.scrollTo({ y: 0, animated: false });
      offset.setValue(0);
    }
    countBefore.current = count;
  }, [count, offset]);

  return (
    <View style={styles.page}>
      {/* Over the list: one above it would change the height of what is being scrolled. */}
      <ContinueCheckoutHeader scrolled={offset} />
      <ScrollView
        ref={list}
        onScroll={count > 1 ? onScroll : undefined}
        scrollEventThrottle={16}
        scrollIndicatorInsets={{ top: paddingTop }}
        contentContainerStyle={[styles.list, { paddingTop, paddingBottom: bottom }]}
      >
        {items.map((item) => (
          <Fragment key={item['@ItemId']}>
            {isHotelItem(item) ? <CartItemHotel cartItem={item} /> : <CartItem cartItem={item} />}
            <Divider />
          </Fragment>
        ))}
        <UpsellPanel />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, outlineWidth: 0 },
  list: { ...COLUMN, flexGrow: 1, rowGap: SPACE.xs },
});
