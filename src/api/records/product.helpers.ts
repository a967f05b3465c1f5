import { PRODUCT_TYPE } from '@/core/config/productTypes';
import type { OrbelDate } from '@/core/dates';
import type { OrderItem } from '../types/orderItems';
import type { Image, Product } from '../types/products';
import type { AggregatedInformation, FromPricing } from '../types/productSummaries';
import type { Id } from '../types/values';
import { IMAGE_TAGS, RATE_CHARACTERISTICS } from './product.constants';

/*
 * What screens read from the records of products and order items.
 */

// Quantities and prices

/** How many pieces an item is for: of a hotel, each room once a night. */
export const totalQuantity = ({ Availability }: Pick<OrderItem, 'Availability'>): number =>
  (Availability ?? []).reduce((sum, { Quantity = 0 }) => sum + Quantity, 0);

/** The price of one ticket or one room-night, in whole dollars unless `roundingFn` says otherwise. */
export const getAveragePrice = (
  item: Pick<OrderItem, 'Price' | '@ProductTypeCode'>,
  {
    productType = item['@ProductTypeCode'],
    qty = 1,
    avgExtraPersonCharge = 0,
    roundingFn = productType === PRODUCT_TYPE.HOTEL ? Math.round : Math.floor,
  }: {
    productType?: string;
    qty?: number;
    avgExtraPersonCharge?: number;
    roundingFn?: (price: number) => number;
  } = {},
): number => {
  const { Price: price = NaN } = item;
  return roundingFn((qty > 0 ? price / qty : price) - avgExtraPersonCharge);
};

/**
 * The lowest prices among the rows of a product, passing over rows without one. `ProductPriceFull` is for one piece, by
 * the quantity of the product's last row; the other prices are for the whole quantity.
 */
export const findFromPricingForProduct = ({
  orderItems = [],
  productId,
}: {
  orderItems?: readonly OrderItem[];
  productId?: Id;
}): FromPricing => {
  let price = Infinity;
  let basePrice = Infinity;
  let quantity = 1;
  for (const item of orderItems) {
    if (item['@ProductId'] !== productId) continue;
    price = Math.min(price, item.Price ?? Infinity);
    basePrice = Math.min(basePrice, item.BasePrice ?? Infinity);
    quantity = totalQuantity(item);
  }

  const known = (value: number) => (Number.isFinite(value) ? value : null);
  return {
    ProductPrice: known(Math.round(price)),
    ProductPriceFull: known(price / (quantity || 1)),
    ProductBasePrice: known(Math.round(basePrice)),
    ProductBasePriceFull: known(basePrice),
  };
};

/** The conditions, offers and first promotion of an order item as plain fields. */
export const flattenProductAggregatedInfo = ({ orderItem }: { orderItem: OrderItem }): AggregatedInformation => {
  const { Cancellation, InventorySource, RateCharacteristics, FeaturedOffers, CrossOutPricing, Promotions } = orderItem;
  const hasCharacteristic = (code: string) =>
    RateCharacteristics?.Characteristic?.some((characteristic) => characteristic['@Code'] === code) ?? false;
  const offer = FeaturedOffers?.Offer?.[0];
  const promotion = Promotions?.Promotion?.[0];

  return {
    ...listedOfferOf(orderItem),
    IsCancelable: Cancellation?.['@IsCancelable'] ?? false,
    IsFreeCancelable: Cancellation?.['@IsFreeCancelable'] ?? false,
    IsPartnerNetwork: InventorySource?.['@IsPartnerNetwork'] ?? false,
    IsBestRate: hasCharacteristic(RATE_CHARACTERISTICS.BEST_RATE),
    IsDropWatch: hasCharacteristic(RATE_CHARACTERISTICS.DROP_WATCH),
    ...(offer && {
      FeaturedOfferType: offer['@Type'],
      FeaturedOfferStart: offer['@StartDate'],
      FeaturedOfferEnd: offer['@EndDate'],
    }),
    ...(CrossOutPricing && { CrossOutDescription: CrossOutPricing.Description }),
    ...(promotion && {
      PromotionHighlightedViewCount: promotion.Details?.Statistics?.TotalHighlightedViewCount,
      PromotionWeight: promotion.Display?.Weight,
      IsFeaturedPromotion: promotion.IsFeatured,
    }),
  };
};

/** What lists read of an offer. */
export const listedOfferOf = (orderItem: OrderItem) => {
  const { CrossOutPricing, Promotions } = orderItem;
  const promotion = Promotions?.Promotion?.[0];
  return {
    hasPromotions: Boolean(Promotions),
    ...(CrossOutPricing && { CrossOutPrice: CrossOutPricing.Price }),
    ...(promotion && {
      PromotionName: promotion.Name,
      PromotionId: promotion['@Id'],
      PromotionType: promotion.Type,
      PromotionUserViewCount: promotion.Details?.Statistics?.UserViewCount,
      PromotionHighlightedViewThreshold: promotion.Display?.HighlightedViewThreshold,
    }),
  };
};

export const filterIsAvailable = <Item extends Pick<OrderItem, '@IsAvailable'>>(items: readonly Item[] = []): Item[] =>
  items.filter((item) => item['@IsAvailable'] === true);

// Pictures

/** A picture as screens take it. */
export interface ImageReference {
  readonly path: string;
  readonly alt: string;
}

const noImage: ImageReference = Object.freeze({ path: '', alt: '' });

/** The images that carry the tag, or one of the tags. */
export const findImagesWithTags = (images: readonly Image[] = [], tags: string | readonly string[]): Image[] => {
  const wanted = typeof tags === 'string' ? [tags] : tags;
  return images.filter((image) => image.Tags?.Tag?.some((tag) => wanted.includes(tag)));
};

/** The images that carry the tag, or one of the tags; when there are none, those that serve everywhere. */
export const findPrimaryImage = (images: readonly Image[] | undefined, tags: string | readonly string[]): Image[] => {
  const tagged = findImagesWithTags(images, tags);
  return tagged.length > 0 ? tagged : findImagesWithTags(images, IMAGE_TAGS.GLOBAL);
};

export const transformForHtmlConsumption = ([first]: readonly Image[] = []): ImageReference =>
  first ? { path: first.Path ?? '', alt: first.Title ?? '' } : noImage;

/** A lookup of images by exact size and width, which gives the same record each time. Primary images go first. */
export const findImageBySize = (images: readonly Image[] = []) => {
  const found = new Map<string, ImageReference>();

  return ({ size, width }: { size: string; width: number }): ImageReference => {
    const key = `${size}-${width}`;
    const known = found.get(key);
    if (known) return known;
    const fitting = images.filter((image) => image['@Size'] === size && image['@Width'] === width);
    const primary = fitting.find((image) => image['@IsPrimary']);
    const reference = transformForHtmlConsumption(primary ? [primary] : fitting);
    found.set(key, reference);
    return reference;
  };
};

/** What the client writes where a product has no location. */
export const NO_LOCATION = 'NO LOC';

// Categories and events

export const getAllProductCategoryGroupIds = (product: Product): Id[] => {
  const groupIds = (product.Content?.Categories?.Category ?? []).flatMap((category) => category['@GroupId'] ?? []);
  return [...new Set(groupIds)];
};

/** Groups neighbours that start on the same day. @public */
export const buildDateArray = <Item extends { orbelStartDate: OrbelDate }>(items: readonly Item[]): Item[][] => {
  const days: Item[][] = [];
  for (const item of items) {
    const day = days.at(-1);
    if (day?.[0]?.orbelStartDate.isSameDate(item.orbelStartDate)) day.push(item);
    else days.push([item]);
  }
  return days;
};

export const getInsiderPricingEligible = (
  { PromotionName }: Pick<AggregatedInformation, 'PromotionName'> = {},
  fallbackName = '',
): boolean => (PromotionName || fallbackName).toLowerCase().includes('insider pricing');
