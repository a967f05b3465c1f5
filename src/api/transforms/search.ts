import { militaryTimeToCivilian, strMinutesToHours } from '@/core/dates';
import { formatNumber } from '@/core/util/number.formatter';
import { oncePerRecord } from '@/core/util/oncePerRecord';
import { findFromPricingForProduct, flattenProductAggregatedInfo, NO_LOCATION } from '../records/product.helpers';
import type {
  Category,
  CategoryGroup,
  Content,
  ContentCategory,
  Id,
  OpeningHours,
  OrderItem,
  Product,
  ProductAvailability,
  ProductInfo,
  ProductOrderCount,
  ProductSummary,
  RefInfo,
  SearchQuery,
  SearchResult,
  SearchRow,
  SkuInfo,
  SkuOrderCount,
  WithErrors,
} from '../types';

/*
 * The service tells products, ticket types and categories once, beside the rows that refer to them. Here they are put
 * together into the flat records that the store keeps. The answer is used up by it: parts of it are changed and live on
 * in the result.
 */

export type SearchResponse = WithErrors & {
  Results?: {
    OrderItem?: OrderItem[];
    RefInfo?: RefInfo;
    AdditionalDateAvailability?: { ProductAvailability?: ProductAvailability[] };
  };
};

// Searches

type Form = Pick<SearchQuery, 'ignoreAggregate' | 'aggregateLevel' | 'insiderPricing'>;

/** A list of products, or what is on offer for one; without any field when the service refers to nothing. */
export const transformSearchResults = (
  { ignoreAggregate, aggregateLevel, insiderPricing }: Form,
  { SearchResponse }: { SearchResponse?: SearchResponse },
): SearchResult => {
  const {
    RefInfo: refInfo,
    OrderItem: orderItems = [],
    AdditionalDateAvailability: dates,
  } = SearchResponse?.Results ?? {};
  if (!refInfo) return {};

  if (!ignoreAggregate && (!aggregateLevel || aggregateLevel === 'PRODUCT')) {
    return {
      orderItems: withSummaries(orderItems, refInfo),
      ...(dates?.ProductAvailability && { additionalDateAvailability: dates.ProductAvailability }),
      refInfo: {
        searchCategories: refInfo.Categories?.Category ?? [],
        searchCategoryGroups: refInfo.CategoryGroups?.CategoryGroup ?? [],
      },
    };
  }

  const productInfo = offersOfProduct(orderItems, refInfo);
  return {
    orderItems,
    ...(productInfo && { productInfo: { ...productInfo, ...dates } }),
    ...(ignoreAggregate && insiderPricing && orderItems.length > 0 && { insiderPricing: insiderSkus(orderItems) }),
  };
};

/**
 * The rows, the first of each product with what is known of the product. Such a row is made anew: had the parsed one
 * grown, it would be slow to copy ever after, and selectors copy rows often. For so many fields, `Object.assign` takes a
 * fraction of the time of a spread.
 */
const withSummaries = (rows: SearchRow[], refInfo: RefInfo): SearchRow[] => {
  const firstRows = new Map<Id | undefined, number>();
  rows.forEach((row, index) => {
    if (!firstRows.has(row['@ProductId'])) firstRows.set(row['@ProductId'], index);
  });

  const context = { categoryMap: getCategoryMap(refInfo), orderCountsByProductId: orderCountsOf(refInfo) };
  for (const productInfo of refInfo.Products?.Product ?? []) {
    const index = firstRows.get(productInfo['@Id']);
    const row = index !== undefined && rows[index];
    if (!row) continue;
    const offer = Object.assign(
      flattenProductAggregatedInfo({ orderItem: row }),
      findFromPricingForProduct({ orderItems: [row], productId: row['@ProductId'] }),
    );
    rows[index] = Object.assign({}, row, flattenAndMapProductInfo({ productInfo, ...context }), offer);
  }
  return rows;
};

const offersOfProduct = (rows: readonly OrderItem[], refInfo: RefInfo): ProductInfo | undefined => {
  const [productInfo] = refInfo.Products?.Product ?? [];
  if (!productInfo) return undefined;
  const skus = (refInfo.Skus?.Sku ?? []).map(({ '@Id': id, '@ColorCode': ColorCode, Content }) => {
    return [id, { ColorCode, Description: Content?.Description, Images: Content?.Images }] as const;
  });
  const skuInfo: Record<Id, SkuInfo> = Object.fromEntries(skus);
  const colors = rows.map((row) => [row['@EquivalencyKey'], skuInfo[row['@SkuId'] ?? '']?.ColorCode] as const);

  return {
    ...flattenAndMapProductInfo({
      productInfo,
      categoryMap: getCategoryMap(refInfo),
      orderCountsByProductId: orderCountsOf(refInfo),
    }),
    // Of several rows, the last one's conditions and offers stay.
    ...rows.reduce((flags, orderItem) => Object.assign(flags, flattenProductAggregatedInfo({ orderItem })), {}),
    hasSeatSelectionSupportedSkus: rows.some((row) => row['@SupportsSeatSelection'] === true),
    ticketTypeToColorCode: Object.fromEntries(colors),
    ...findFromPricingForProduct({ orderItems: rows, productId: productInfo['@Id'] }),
    skuInfo,
  };
};

/** By product, the ticket types that member deals make cheaper. */
const insiderSkus = (rows: readonly OrderItem[]): Record<Id, Id[]> => {
  const skusByProduct: Record<Id, Id[]> = {};
  for (const { '@ProductId': productId = '', '@SkuId': skuId, Promotions } of rows) {
    for (const { Type } of Promotions?.Promotion ?? []) {
      if (Type === 'INSIDER' && skuId !== undefined) (skusByProduct[productId] ??= []).push(skuId);
    }
  }
  return skusByProduct;
};

type OrderCounts = ReadonlyMap<Id | undefined, number | undefined>;

const orderCountsOf = ({ ProductMetrics }: RefInfo): OrderCounts => {
  const counts = ProductMetrics?.ProductMetricsDetail?.ProductOrderCount ?? [];
  return new Map(counts.map(({ ProductId, OrderCount }) => [ProductId, OrderCount]));
};

// Products

export interface CategoryMap {
  categoriesById: ReadonlyMap<Id | undefined, Category>;
  categoryGroupsById: ReadonlyMap<Id | undefined, CategoryGroup>;
}

/** Made once for each response. */
export const getCategoryMap = oncePerRecord(({ Categories, CategoryGroups }: RefInfo): CategoryMap => ({
  categoriesById: new Map(Categories?.Category?.map((category) => [category['@Id'], category])),
  categoryGroupsById: new Map(CategoryGroups?.CategoryGroup?.map((group) => [group['@Id'], group])),
}));

export const flattenAndMapProductInfo = ({
  productInfo: product,
  categoryMap,
  orderCountsByProductId,
}: {
  productInfo: Product;
  categoryMap?: CategoryMap;
  orderCountsByProductId?: OrderCounts;
}): ProductSummary => {
  const { '@FromPrice': price, '@BaseFromPrice': basePrice, Content: content = {}, Provider } = product;
  const address = content.Address;
  const orderCount = orderCountsByProductId?.get(product['@Id']);
  imageTagsToUpperCase(content);

  return {
    HasTimedInventory: product['@HasTimedInventory'],
    ProductPrice: price === undefined ? null : Math.round(price),
    ProductPriceFull: price,
    ProductBasePrice: basePrice === undefined ? null : Math.round(basePrice),
    ProductBaseFull: basePrice,
    Content: content,
    CustomerRating: content.CustomerRating,
    Rating: content.Rating,
    TotalReviews: formatNumber(content.CustomerReviewCount, 0),
    DefaultWeight: product.DefaultWeight,
    Sellable: product['@Sellable'],
    ProductId: product['@Id'],
    ProductTypeCode: product['@ProductTypeCode'],
    ProductName: product.Name,
    Location: NO_LOCATION,
    LocatedWithin: content.LocatedWithin,
    OperatingHours: transformHours(product),
    PropertyName: product['@PropertyName'],
    ...detailFieldsOf(content),
    StreetAddress: address ? address.Address1 : '',
    City: address ? address.City : '',
    State: address ? address.State : '',
    PostalCode: address ? address.PostalCode : '',
    Latitude: address ? address.Latitude : '',
    Longitude: address ? address.Longitude : '',
    ...(Provider && { Provider, ProviderName: Provider.Name }),
    ...(orderCount !== undefined && { ProductOrderCount: orderCount }),
    ...categoryFieldsOf(content, categoryMap),
  };
};

const asItIs = (value: string | undefined) => value;
const asHours = (minutes: string | undefined) => minutes && strMinutesToHours(minutes);

/** What the service writes as a product's details, with the fields that they become. */
const detailFields = new Map<string | undefined, readonly [keyof ProductSummary, typeof asItIs]>([
  ['Property Name', ['PropertyName', asItIs]],
  ['Age Restriction', ['AgeRestriction', (value) => (value === '' ? 'none' : value)]],
  ['Short Description', ['ShortDescription', asItIs]],
  ['Other Restrictions', ['OtherRestrictions', asItIs]],
  ['Additional Information', ['AdditionalInformation', asItIs]],
  ['Vibe', ['Vibe', asItIs]],
  ['Venue Name', ['VenueName', asItIs]],
  ['Show Length', ['ShowLength', asItIs]],
  ['Phone Number', ['InternalPhoneNumber', asItIs]],
  ['Male entry from', ['MaleEntry', asItIs]],
  ['Female entry from', ['FemaleEntry', asItIs]],
  ['Tour length', ['TourLength', asHours]],
  ['Air time', ['AirTime', asHours]],
  ['Locations', ['Locations', asItIs]],
  ['Location', ['Location', asItIs]],
  ['Transportation type', ['TransportationType', asItIs]],
  ['Meals included', ['MealsIncluded', asItIs]],
  ['Special requirements', ['SpecialRequirements', asItIs]],
  ['Cost', ['Cost', asItIs]],
  ['Payment options', ['PaymentOptions', asItIs]],
  ['Reservations', ['Reservations', asItIs]],
  ['reservations', ['Reservations', asItIs]],
  ['Age/Height/Weight restrictions', ['AgeHeightWeightRestrictions', asItIs]],
  ['Price Range', ['PriceRange', asItIs]],
  ['Cuisine', ['Cuisine', asItIs]],
  ['Kid Friendly', ['KidFriendly', asItIs]],
  ['Has Bar', ['HasBar', asItIs]],
  ['Special Offer', ['SpecialOffer', asItIs]],
]);

const detailFieldsOf = ({ Details }: Content): Record<string, string | undefined> => {
  const fields: Record<string, string | undefined> = {};
  for (const { Name, Value } of Details?.Detail ?? []) {
    const [field, read] = detailFields.get(Name) ?? [];
    if (field && read) fields[field] = read(Value);
  }
  return fields;
};

/** The names of a product's categories, the most important first. Those that the response does not explain are left out. */
const categoryFieldsOf = ({ Categories }: Content, categoryMap?: CategoryMap) => {
  const names: string[] = [];
  const ids: Id[] = [];
  const namesByGroup: Record<string, string[]> = {};
  if (Categories?.Category && categoryMap) {
    const { categoriesById, categoryGroupsById } = categoryMap;
    const rankOf = (category: ContentCategory) => Number(categoriesById.get(category['@Id'])?.['@Rank'] ?? Infinity);
    Categories.Category.sort((a, b) => rankOf(a) - rankOf(b) || 0);
    for (const category of Categories.Category) {
      const { '@Id': id, '@Name': name } = categoriesById.get(category['@Id']) ?? {};
      const group = categoryGroupsById.get(category['@GroupId'])?.['@Code'];
      if (id === undefined || name === undefined || group === undefined) continue;
      names.push(name);
      ids.push(id);
      (namesByGroup[group] ??= []).push(name);
    }
  }
  return { ProductCategories: names, ProductCategoryIds: ids, ProductCategoriesByGroupCode: namesByGroup };
};

export const imageTagsToUpperCase = ({ Images }: Content): void => {
  for (const { Tags } of Images?.Image ?? []) {
    if (Array.isArray(Tags?.Tag)) Tags.Tag = Tags.Tag.map((tag) => tag.toUpperCase());
  }
};

export const transformHours = ({ DefaultHours }: Pick<Product, 'DefaultHours'>): OpeningHours[] =>
  (DefaultHours?.HoursType ?? []).map(({ '@Name': name, '@Primary': isPrimary, OperatingHours = [] }) => ({
    name,
    isPrimary,
    operatingHours: OperatingHours.map((day) => ({ dayOfWeek: day['@DayOfWeek'], hours: hoursOf(day) })),
  }));

type Day = NonNullable<
  NonNullable<NonNullable<Product['DefaultHours']>['HoursType']>[number]['OperatingHours']
>[number];

const hoursOf = ({ '@Open24Hours': isAlwaysOpen, '@Closed': isClosed, Hours }: Day): string | undefined => {
  if (isAlwaysOpen) return 'Open 24 hours';
  if (isClosed) return 'Closed';
  const opens = civilianTime(Hours?.[0]?.['@OpenTime']);
  const closes = civilianTime(Hours?.[0]?.['@CloseTime']);
  return opens && closes && `${opens} to ${closes}`;
};

const civilianTime = (text = ''): string | undefined => {
  const [, hours, minutes] = /^(\d\d):(\d\d)/.exec(text) ?? [];
  return hours && minutes && militaryTimeToCivilian(hours, minutes);
};

// The catalogue

export type CatalogResponse = WithErrors & {
  ProductTypes?: { ProductType?: { '@Code'?: string; Products?: { Product?: Product[] } }[] };
  RefInfo?: RefInfo;
};

export interface CatalogBody {
  CatalogResponse?: CatalogResponse;
  /** When the service answered, by its own clock. */
  ServerTime?: string;
}

export const firstProductOf = ({ CatalogResponse }: CatalogBody): Product =>
  CatalogResponse?.ProductTypes?.ProductType?.[0]?.Products?.Product?.[0] ?? {};

export const getCatalogProductSkus = ({ Skus }: Product): Record<Id, SkuInfo> =>
  Object.fromEntries(
    (Skus?.Sku ?? []).map(({ '@Id': id, Content: { Description, Images, Name } = {} }) => [
      id,
      { Description, Images, Name },
    ]),
  );

const PRICE_RANGE = /^\$\d+\sto\s\$\d+$/;

/** A product that is not sold here, such as a restaurant, with what a meal costs and whether to reserve. */
export const transformCatalogProduct = (body: CatalogBody): ProductInfo => {
  const product = firstProductOf(body);
  const summary = flattenAndMapProductInfo({
    productInfo: product,
    categoryMap: getCategoryMap(body.CatalogResponse?.RefInfo ?? {}),
  });
  const reservations = summary.ProductCategoriesByGroupCode?.RESERVATIONS ?? [];
  return {
    ...summary,
    ...(!PRICE_RANGE.test(summary.PriceRange ?? '') && pricesFromCategories(product.Content)),
    ReservationRecommendation: reservations.includes('Reservations suggested')
      ? 'Suggested'
      : reservations.includes('Reservations accepted')
        ? 'Optional'
        : 'Not Applicable',
    ProductOrderCount: 0,
    PromotionId: '',
    ServerTime: body.ServerTime,
  };
};

/** Some ranges are nothing but "$$": that detail goes, and the categories may know more. */
const pricesFromCategories = ({ Details, Categories }: Content = {}): Pick<
  ProductInfo,
  'PriceRange' | 'AverageCost'
> => {
  const index = Details?.Detail?.findIndex(({ Name }) => Name === 'Price Range') ?? -1;
  if (index >= 0) Details?.Detail?.splice(index, 1);
  const describe = (code: string) =>
    Categories?.Category?.find((category) => category['@Code'] === code)?.ShortDescription ?? '';
  // The service spells them so.
  const range = `${describe('ENREES_FROM')} to ${describe('ENREES_TO')}`;
  if (PRICE_RANGE.test(range)) return { PriceRange: range };
  const average = describe('AVG_COST');
  return { PriceRange: '', ...(/^\$\d+$/.test(average) && { AverageCost: average }) };
};

// Full-text search

export interface TextDocument {
  DocId?: string;
  ProductId?: Id;
  ProductType?: string;
  ProductTypeCode?: ProductSummary['ProductTypeCode'];
  Title?: string;
  PropertyName?: string;
  LocatedWithin?: string;
  CustomerRating?: number;
  Rating?: number;
  CustomerReviewCount?: number;
  Sellable?: boolean;
  Categories?: { Category?: (Category & { Group?: CategoryGroup })[] };
  /** A record as JSON text. */
  Extras?: string;
}

type Extras = OrderItem & { AdditionalDateAvailability?: ProductAvailability; ImageURL?: string };

/** The documents of a listing as the rows that a search would give. */
export const transformFTSToOrderItems = ({
  results,
}: {
  results: readonly TextDocument[];
}): Required<Pick<SearchResult, 'orderItems' | 'additionalDateAvailability' | 'refInfo'>> => {
  const searchCategories: Record<Id, Category> = {};
  const searchCategoryGroups: Record<Id, CategoryGroup> = {};
  const additionalDateAvailability: (ProductAvailability | undefined)[] = [];

  const orderItems = results.map((document) => {
    const extras: Extras = JSON.parse(document.Extras ?? '{}');
    additionalDateAvailability.push(extras.AdditionalDateAvailability);
    for (const { Group, ...category } of document.Categories?.Category ?? []) {
      searchCategories[category['@Id'] ?? ''] = category;
      if (Group) searchCategoryGroups[Group['@Id'] ?? ''] = Group;
    }
    return rowOfDocument(document, extras);
  });

  return {
    orderItems,
    additionalDateAvailability,
    refInfo: {
      searchCategories: Object.values(searchCategories),
      searchCategoryGroups: Object.values(searchCategoryGroups),
    },
  };
};

const UNAVAILABLE = 'UNAVAIL';

const rowOfDocument = (document: TextDocument, extras: Extras): SearchRow => {
  const { ProductId, Title, LocatedWithin, CustomerReviewCount } = document;
  const { Price = 0, BasePrice = 0 } = extras;
  const categories = document.Categories?.Category ?? [];
  return {
    ProductId,
    '@ProductId': ProductId,
    '@IsAvailable': extras['@IsAvailable'],
    ProductTypeCode: document.ProductTypeCode,
    ProductName: Title,
    PropertyName: document.PropertyName,
    Price,
    ProductPrice: Math.round(Price),
    ProductBasePrice: Math.round(BasePrice),
    BasePrice: Math.round(BasePrice),
    ProductPriceFull: Price,
    Fee: Math.round(Number(extras.Availability?.[0]?.Fee)) || 0,
    ProductCategories: categories.flatMap((category) => category['@Name'] ?? []),
    ProductCategoryIds: categories.flatMap((category) => category['@Id'] ?? []),
    CustomerRating: document.CustomerRating,
    Rating: document.Rating,
    Location: LocatedWithin,
    LocatedWithin,
    TotalReviews: String(CustomerReviewCount ?? ''),
    DailyWeight: extras.DailyWeight,
    Sellable: document.Sellable,
    PromotionName: extras.Promotions?.Promotion?.[0]?.Name,
    hasPromotions: 'Promotions' in extras,
    City: UNAVAILABLE,
    State: UNAVAILABLE,
    PostalCode: UNAVAILABLE,
    ProviderName: UNAVAILABLE,
    LastPurchase: extras.LastPurchase,
    Capacity: extras.Capacity,
    Content: {
      LocatedWithin,
      Images: {
        Image: [
          {
            Path: extras.ImageURL,
            '@IsPrimary': true,
            '@Size': 'SQUARELARGE',
            Title,
            Tags: { Tag: ['SQUARELARGE'] },
          },
        ],
      },
    },
  };
};

// Order counts

export type SiteMetricsResponse = WithErrors & {
  ProductMetrics?: { ProductOrderCount?: ProductOrderCount[]; SkuOrderCount?: SkuOrderCount[] };
};

export const transformProductOrder = <Query>(
  query: Query,
  { SiteMetricsResponse }: { SiteMetricsResponse?: SiteMetricsResponse },
): { productOrder: ProductOrderCount[]; skuOrder?: SkuOrderCount[]; query: Query } => {
  const { ProductOrderCount: products, SkuOrderCount: skus } = SiteMetricsResponse?.ProductMetrics ?? {};
  return {
    productOrder: Array.isArray(products) ? products : [],
    ...(Array.isArray(skus) && skus.length > 0 && { skuOrder: skus }),
    query,
  };
};
