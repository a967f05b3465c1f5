import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { counted } from '@/core/util/text';
import { getSkuWithMaxOrderCountSelector } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
import { getAdjustedQuantityAvailable } from '@/shop/tickets/productSkus/ticketsLeft';
import { COLOR } from '@/ui';
import { SkuPromo } from './SkuPromo';
import type { SkuRowProps } from './SkuRow';
import { isSkuBookedInLastTwoHoursSelector, isSkuScarce } from './skuSelection.utils';

/** Everything that speaks for a ticket type, one line each. */
export const SkuOffers = ({ sku, productType, onInfoPress }: Omit<SkuRowProps, 'onSelect'>) => {
  const isShow = productType === 'SHOW';
  const isMostPopular = useSelector((state) => {
    const { SkuId, OrderCount = 0 } = getSkuWithMaxOrderCountSelector(state);
    return OrderCount > 0 && SkuId === sku['@SkuId'];
  });
  const isJustBooked = useSelector((state) => isSkuBookedInLastTwoHoursSelector(state, { sku }));
  return (
    <>
      {sku.Promotions?.Promotion?.map(({ Name, Details }, index) => (
        <SkuPromo
          key={index}
          promo={Details?.Name ?? Name}
          promoDescription={Details?.MarketingDescription}
          promoTerms={Details?.Terms?.Term}
          onPress={onInfoPress && ((information) => onInfoPress({ ...information, isPromo: !isShow }))}
        />
      ))}
      {isSkuScarce(sku, productType) && <SkuPromo promo={whatIsLeft(sku)} icon="local-play" color={COLOR.red500} />}
      {isShow && isMostPopular && <SkuPromo promo="Most Popular" icon="whatshot" color={COLOR.red500} />}
      {isJustBooked && <SkuPromo promo="Just booked! In high demand!" icon="timelapse" color={COLOR.blue500} />}
    </>
  );
};

const whatIsLeft = (sku: OrderItem) =>
  `Only ${counted(getAdjustedQuantityAvailable(sku), 'Ticket')} Left at This Price`;
