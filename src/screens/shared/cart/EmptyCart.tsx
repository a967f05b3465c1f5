import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { useInsets } from '@/platform/safeArea';
import { isCartUnloaded } from '@/shop/cart/cart.selectors';
import { EmptyPage, FailedPage, Snackbar } from '@/ui';
import { UpsellPanel } from './UpsellPanel';

interface EmptyCartProps {
  /** Whether the cart has been loaded, or could not be. */
  isSettled: boolean;
  onRetry: () => Promise<void>;
}

/** Stands where the lines of the cart would be, and leads on to what could be bought. Until it is sure, it stays blank. */
export const EmptyCart = ({ isSettled, onRetry }: EmptyCartProps) => {
  const { bottom } = useInsets();
  const isUnloaded = useSelector(isCartUnloaded);
  const retry = () => {
    // Why the last attempt has failed must not stand over the cart.
    Snackbar.dismiss();
    return onRetry();
  };
  if (!isSettled) return null;
  return (
    <ScrollView contentContainerStyle={[styles.list, { paddingBottom: bottom }]}>
      {isUnloaded ? (
        <FailedPage
          icon="cloud-off"
          title="Your cart could not be loaded."
          text="Please check your connection."
          onRetry={retry}
        />
      ) : (
        <EmptyPage
          icon="shopping-cart"
          title="You have no items in your cart."
          text="Get your Ardenza vacation started by choosing an option below!"
        />
      )}
      <UpsellPanel />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { ...COLUMN, flexGrow: 1, rowGap: SPACE.xs },
});
