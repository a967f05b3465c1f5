import { ACTIONS } from '@/analytics';
import type { ProductInfo } from '@/api/types/productSummaries';
import { getConfig } from '@/core/config/app.config';
import { mobileWebHost } from '@/core/settings';
import { useStore } from '@/core/store/hooks';
import { PICTURE_SHADOW } from '@/core/theme/design.tokens';
import { shareLink } from '@/platform/share';
import { encodeProductName } from '@/shop/search/requestSearchResults/search.text';
import { type DateRange, getDateRange } from '@/shop/search/searchWidget/dateRange';
import { IconToggle } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';

/** Sends somebody the page of a product on the seller's web site, for the dates of the search. */
export const ShareIcon = ({ product }: { product: ProductInfo }) => {
  const { getState } = useStore();
  const { ProductName, ProductTypeCode: productType } = product;
  return (
    <IconToggle
      name="share"
      aria-label="Share"
      iconStyle={PICTURE_SHADOW}
      i13nModel={{ category: 'Share Product', action: ACTIONS.CLICK, type: 'share', label: ProductName }}
      onPress={() => {
        if (productType) void shareLink(linkTo(product, getDateRange(getState(), { productType })));
      }}
    />
  );
};

export const linkTo = (
  { ProductName, ProductId, ProductTypeCode = 'SHOW' }: ProductInfo,
  { startDate, endDate }: Pick<DateRange, 'startDate' | 'endDate'>,
): string => {
  const base = getConfig([ProductTypeCode, 'productDetails'])?.baseUrl;
  const name = encodeURIComponent(encodeProductName(removeHTMLEntities(ProductName)));
  const dates = startDate && endDate ? `/dates/${startDate.toUrl()}/${endDate.toUrl()}` : '';
  return `https://${mobileWebHost}/iv2/${base}/${ProductId}/${name}${dates}`;
};
