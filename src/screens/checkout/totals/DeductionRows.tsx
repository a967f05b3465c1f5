import { StyleSheet, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { discountOf, giftCards, promoCodeListSelector } from '@/shop/cart/cartTotals.selectors';
import { Text, TextLink } from '@/ui';
import { askToRemoveGiftCard, askToRemovePromoCode } from '../codes/codes';
import { AmountRow } from './AmountRow';

/** What promo codes and gift cards take off the sum, each with a link to give it up. */
export const DeductionRows = () => {
  const dispatch = useDispatch();
  const hasDiscount = useSelector(({ cart }) => Boolean(cart.PromoCodes?.['@Value']));
  const promoCodes = useSelector(promoCodeListSelector);
  const cards = useSelector(giftCards);

  return (
    <>
      {hasDiscount &&
        promoCodes.map(({ '@Code': code = '', '@Value': value }) => (
          <AmountRow
            key={code}
            label={
              <>
                {`Promo applied ${code} `}
                <RemoveLink
                  name={code}
                  reported={`Remove Promo - ${code}`}
                  onPress={() => dispatch(askToRemovePromoCode(code))}
                />
              </>
            }
            amount={discountOf(value)}
          />
        ))}
      {Object.entries(cards).map(([number, { Applied, Balance }]) => {
        const end = number.slice(-4);
        return (
          <View key={number}>
            <AmountRow
              label={
                <>
                  {'Gift card applied '}
                  <RemoveLink
                    name={`card ending in ${end}`}
                    reported="Remove Gift Card"
                    onPress={() => dispatch(askToRemoveGiftCard(number))}
                  />
                </>
              }
              amount={-Applied}
            />
            <Text style={styles.card}>{`Card ending in ${end} has\nremaining balance of ${formatUsd(Balance)}`}</Text>
          </View>
        );
      })}
    </>
  );
};

interface RemoveLinkProps {
  /** What it removes. */
  name: string;
  reported: string;
  onPress: () => void;
}

const RemoveLink = ({ name, reported, onPress }: RemoveLinkProps) => (
  <TextLink
    aria-label={`Remove ${name}`}
    onPress={() => {
      AnalyticsTracker.trackEvent({ action: ACTIONS.CLICK, category: 'Billing', type: TYPES.LINK, label: reported });
      onPress();
    }}
  >
    (Remove)
  </TextLink>
);

const styles = StyleSheet.create({ card: TYPE.small });
