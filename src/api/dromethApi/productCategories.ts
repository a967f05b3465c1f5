import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { getCategoryMap } from '../transforms/search/categories';
import type { SearchResponse } from '../transforms/search/results';
import type { ContentDetail, Product, RefInfo } from '../types/products';

export const mergeSearchCategoriesInSearchResponse = (response?: SearchResponse): SearchResponse | undefined => {
  const refInfo = response?.Results?.RefInfo;
  if (refInfo?.Categories) {
    for (const product of refInfo.Products?.Product ?? []) mergeSearchCategoriesInContentDetails(product, refInfo);
  }
  return response;
};

/** These have details of their own for all that lists show. */
const typesWithFullDetails: ReadonlySet<string | undefined> = new Set([
  PRODUCT_TYPE.HOTEL,
  PRODUCT_TYPE.SHOW,
  PRODUCT_TYPE.SPORTS_BOOK,
  PRODUCT_TYPE.SPA,
  PRODUCT_TYPE.TOUR,
  PRODUCT_TYPE.ATTRACTION,
]);

/** Groups of which a product has several categories, shown as one detail. */
const gatheredGroups: ReadonlySet<string | undefined> = new Set(['MUSIC', 'VIBE', 'BAR_TYPE']);

/** Adds the categories of a club, restaurant or the like to its details, where lists and filters look for them. */
export const mergeSearchCategoriesInContentDetails = (product: Product, refInfo: RefInfo): void => {
  const { Content: content, '@ProductTypeCode': type } = product;
  if (!content?.Categories?.Category || typesWithFullDetails.has(type)) return;

  const { categoriesById, categoryGroupsById } = getCategoryMap(refInfo);
  content.Details ??= {};
  const details: ContentDetail[] = (content.Details.Detail ??= []);
  const known = new Set(details.map(({ Name }) => Name?.toLowerCase()));
  if (!known.has('location')) details.push({ Name: 'Location', Value: content.LocatedWithin });

  const gathered = new Map<string | undefined, string[]>();
  for (const { '@Id': id, '@GroupId': groupId, ShortDescription } of content.Categories.Category) {
    const name = categoriesById.get(id)?.['@Name'];
    const group = categoryGroupsById.get(groupId);
    if (!name || !group || known.has(name.toLowerCase())) continue;
    if (!gatheredGroups.has(group['@Code'])) {
      details.push({ Name: name, Value: ShortDescription || 'Yes' });
      continue;
    }
    const names = gathered.get(group['@Name']) ?? [];
    gathered.set(group['@Name'], [...names, name]);
  }
  for (const [Name, names] of gathered) details.push({ Name, Value: names.join(', ') });
};
