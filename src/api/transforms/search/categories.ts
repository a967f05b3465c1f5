import { memoizeEach } from '@/core/util/memoizeEach';
import type { Category, CategoryGroup, Content, ContentCategory, RefInfo } from '../../types/products';
import type { Id } from '../../types/values';

export interface CategoryMap {
  categoriesById: ReadonlyMap<Id | undefined, Category>;
  categoryGroupsById: ReadonlyMap<Id | undefined, CategoryGroup>;
}

/** Made once for each response. */
export const getCategoryMap = memoizeEach(({ Categories, CategoryGroups }: RefInfo): CategoryMap => ({
  categoriesById: new Map(Categories?.Category?.map((category) => [category['@Id'], category])),
  categoryGroupsById: new Map(CategoryGroups?.CategoryGroup?.map((group) => [group['@Id'], group])),
}));

/** The names of a product's categories, the most important first. Those that the response does not explain are left out. */
export const categoryFieldsOf = ({ Categories }: Content, categoryMap?: CategoryMap) => {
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
