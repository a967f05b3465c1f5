import { ProductInfo } from '@/api/api.constants';
import { type Json, type JsonRecord, list, textAt } from '../json';
import type { Category, CategoryGroup, OpeningHours, Product, Sku } from '../products';
import type { State } from '../state';
import { cents } from './prices';

/**
 * A product as the responses of catalogue and search describe it. Fields that have a flag are left out unless the request
 * names them, or names none at all.
 */
export const productRecord = (product: Product, state: State, named?: Json): JsonRecord => {
  const names = list(named).map((flag) => textAt(flag, '@Name'));
  const isSent = ([field]: [string, Json]) => {
    const name = field.replace('@', '');
    return names.length === 0 || names.includes(name) || !(name in ProductInfo.Flags);
  };
  const sent = (fields: JsonRecord) => Object.fromEntries(Object.entries(fields).filter(isSent));
  return { ...sent(ownFields(product, state)), Content: sent(contentRecord(product, state)) };
};

const ownFields = (product: Product, state: State): JsonRecord => {
  const { id, type, name, venue, provider, weight, hours } = product;
  const skus = skusOf(product, state);
  const prices = skus.filter(({ childRate }) => !childRate).map(({ price }) => price);
  const basePrices = skus.filter(({ childRate }) => !childRate).map(({ price, basePrice }) => basePrice ?? price);
  return {
    '@Id': id,
    '@ProductTypeCode': type,
    '@Sellable': !product.unsellable,
    '@HasTimedInventory': Boolean(product.schedule) && !product.untimed && type !== 'HOTEL',
    '@FromPrice': prices.length ? cents(Math.min(...prices)) : undefined,
    '@BaseFromPrice': basePrices.length ? cents(Math.min(...basePrices)) : undefined,
    '@PropertyName': venue,
    Name: name,
    DefaultWeight: weight,
    Provider: provider && { Name: provider },
    DefaultHours: hours && { HoursType: [hoursRecord(hours)] },
  };
};

export const skusOf = ({ id }: Product, { skus }: State): Sku[] =>
  Object.values(skus).filter(({ productId }) => productId === id);

/** Search responses list them beside the products, catalogue responses inside them. */
export const skuRecord = ({ id, colour, name, description, picture }: Sku): JsonRecord => ({
  '@Id': id,
  '@ColorCode': colour,
  Content: {
    Name: name,
    Description: description,
    Images: picture && { Image: [{ Path: pathOf(picture), '@Size': 'LARGE', '@IsPrimary': true, Title: name }] },
  },
});

const contentRecord = (product: Product, state: State): JsonRecord => {
  const { type, address, details = {}, highlights, categories = [], resortFee, reviews, venue } = product;
  return {
    Description: product.description,
    ShortDescription: product.description.split(/(?<=[.!?]) /)[0],
    URL: urlOf(product),
    LocatedWithin: product.area,
    Venue: venue && { Name: venue },
    Address: address && {
      Address1: address.street,
      City: 'Ardenza',
      State: 'CA',
      PostalCode: address.postalCode,
      Latitude: address.latitude,
      Longitude: address.longitude,
    },
    Images: { Image: pictures(product) },
    Videos: product.videos && {
      Video: Array.from({ length: product.videos }, (_, index) => ({
        Url: `/artwork/${type}-${index + 1}.mp4`.toLowerCase(),
      })),
    },
    Details: { Detail: Object.entries(details).map(([Name, Value]) => ({ Name, Value })) },
    DescriptionItems: highlights && {
      DescriptionItem: [{ Type: { '@Key': 'HIGHLIGHT' }, Content: highlights, RawContent: `<p>${highlights}</p>` }],
    },
    Categories: categories.length
      ? { Category: categories.flatMap((id) => categoryOf(product, id, state)) }
      : undefined,
    DeferredFees: resortFee && {
      DeferredFee: [{ Name: 'Resort Fee', FeeValue: resortFee.fee, FeeDetails: resortFee.details }],
    },
    Rating: product.stars,
    CustomerRating: reviews?.average,
    CustomerReviewCount: reviews?.count,
    CustomerRecommendationPercentage: reviews && Math.round(reviews.average * 20),
  };
};

const categoryOf = ({ categoryTexts }: Product, id: number, { categories, categoryGroups }: State) => {
  const category = categories[id];
  if (!category) return [];
  const group = categoryGroups[category.groupId];
  return [
    {
      '@Id': id,
      '@Name': category.name,
      '@GroupId': category.groupId,
      '@Code': category.code,
      ShortDescription: categoryTexts?.[id],
      Group: group && { '@Name': group.name },
    },
  ];
};

/** The same set for every product: the app picks by size in one place and by tag in another. */
const pictures = ({ name, pictures: [main = 'skyline.jpg', ...others], looseTags }: Product) => {
  const slides = [...others, main, main, main].slice(0, 3);
  const picture = (file: string, size: string, tag: string, more: JsonRecord) => ({
    Path: pathOf(file),
    Title: name,
    '@Size': size,
    ...more,
    Tags: { Tag: [looseTags ? tag.toLowerCase() : tag] },
  });
  return [
    picture(main, 'SQUARELARGE', 'SEARCH', { '@Width': 400, '@IsPrimary': true }),
    picture(main, 'MEDIUM', 'GLOBAL', { '@Width': 250, '@IsPrimary': true }),
    picture(main, 'LARGE', 'PRIMARY', { '@Width': 250, '@IsPrimary': true }),
    picture(main, 'CART', 'CART', { '@Width': 100, '@IsPrimary': true }),
    ...slides.map((file) => picture(file, 'LARGE', 'SLIDESHOW', { '@Width': 1200, '@IsPrimary': false })),
  ];
};

/** Without a host, as the service names its pictures. */
export const pathOf = (file: string): string => `/artwork/${file}`;

/** "/shows/paper-comet" */
export const urlOf = ({ type, name }: Product): string =>
  `/${type.toLowerCase()}s/${name.toLowerCase().replace(/&\w+;/g, '').replace(/\W+/g, '-')}`;

const hoursRecord = (hours: readonly OpeningHours[]): JsonRecord => ({
  '@Name': 'Hours of operation',
  '@Primary': true,
  OperatingHours: hours.map(({ weekday, open, close, allDay }) => ({
    '@DayOfWeek': weekday,
    '@Open24Hours': allDay ?? false,
    '@Closed': !allDay && !open,
    Hours: open && [{ '@OpenTime': open, '@CloseTime': close }],
  })),
});

/** The categories of some products and their groups, which responses list once for all of them. */
export const categoryInfo = (products: readonly Product[], { categories, categoryGroups }: State): JsonRecord => {
  const ids = [...new Set(products.flatMap((product) => product.categories ?? []))];
  const used = ids.flatMap((id) => categories[id] ?? []);
  const groups = [...new Set(used.map(({ groupId }) => groupId))].flatMap((id) => categoryGroups[id] ?? []);
  return {
    Categories: { Category: used.map(categoryRecord) },
    CategoryGroups: { CategoryGroup: groups.map(categoryGroupRecord) },
  };
};

const categoryRecord = ({ id, name, code, rank, groupId }: Category): JsonRecord => ({
  '@Id': id,
  '@Name': name,
  '@Code': code,
  '@Rank': rank,
  '@GroupId': groupId,
  '@ExternalCode': code,
});

const categoryGroupRecord = ({ id, code, name }: CategoryGroup): JsonRecord => ({
  '@Id': id,
  '@Code': code,
  '@Name': name,
});
