import type { OrderItem } from '../../types/orderItems';
import type { Category, CategoryGroup, ProductAvailability } from '../../types/products';
import type { ProductSummary, SearchRow } from '../../types/productSummaries';
import type { SearchResult } from '../../types/searches';
import type { Id } from '../../types/values';
import { mendResponse } from '../mendResponse';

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

export interface FullTextResult {
  results: TextDocument[];
  page?: { '@TotalResults'?: number; '@StartAtResult'?: number; '@ResultsPerPage'?: number };
  query: string;
  /** When the service sent the response, by its own clock. */
  serverTime?: string;
}

export interface Suggestions {
  suggestions: TextDocument[];
  query: string | null;
  /** The form field that they were requested for. */
  fieldKey?: string;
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
    const extras: Extras = mendResponse(JSON.parse(document.Extras ?? '{}'));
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
    hasPromotions: Boolean(extras.Promotions),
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
