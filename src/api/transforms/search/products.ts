import { militaryTimeToCivilian, strMinutesToHours } from '@/core/dates';
import { formatNumber } from '@/core/util/number.formatter';
import { NO_LOCATION } from '../../records/product.helpers';
import type { Content, Product } from '../../types/products';
import type { OpeningHours, ProductSummary } from '../../types/productSummaries';
import { categoryFieldsOf, type CategoryMap } from './categories';
import type { OrderCounts } from './orderCounts';

interface Sources {
  productInfo: Product;
  categoryMap?: CategoryMap;
  orderCountsByProductId?: OrderCounts;
}

/** All that is known of a product, as one flat record. */
export const flattenAndMapProductInfo = (sources: Sources): ProductSummary => {
  const { productInfo: product } = sources;
  const address = product.Content?.Address;
  return {
    ...listedFieldsOf(sources),
    HasTimedInventory: product['@HasTimedInventory'],
    ProductBaseFull: product['@BaseFromPrice'],
    DefaultWeight: product.DefaultWeight,
    OperatingHours: transformHours(product),
    StreetAddress: address ? address.Address1 : '',
  };
};

/**
 * What lists show of a product. Every field of a row counts: the phones' engine copies a record of more than 64 fields
 * over four times as slowly.
 */
export const listedFieldsOf = ({
  productInfo: product,
  categoryMap,
  orderCountsByProductId,
}: Sources): ProductSummary => {
  const { '@FromPrice': price, '@BaseFromPrice': basePrice, Content: content = {}, Provider } = product;
  const address = content.Address;
  const orderCount = orderCountsByProductId?.get(product['@Id']);
  imageTagsToUpperCase(content);

  return {
    ProductPrice: price === undefined ? null : Math.round(price),
    ProductPriceFull: price,
    ProductBasePrice: basePrice === undefined ? null : Math.round(basePrice),
    Content: content,
    CustomerRating: content.CustomerRating,
    Rating: content.Rating,
    TotalReviews: formatNumber(content.CustomerReviewCount, 0),
    Sellable: product['@Sellable'],
    ProductId: product['@Id'],
    ProductTypeCode: product['@ProductTypeCode'],
    ProductName: product.Name,
    Location: NO_LOCATION,
    LocatedWithin: content.LocatedWithin,
    PropertyName: product['@PropertyName'],
    ...detailFieldsOf(content),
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
