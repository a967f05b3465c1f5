import { ContentDetail, ImageSize, ImageTag, ProductInfo, SkuInfo } from './api.constants';
import { getClientContext, getGAId, getSessionId } from './session.cookies';
import type { RoomCriteria, SearchQuery } from './types/searches';
import type { Id, OneOrMany, ServiceDateTime } from './types/values';

/*
 * The pieces that several requests share. The service reads the members of a record in the order of its schema, so keep
 * theirs. Members without a value are not sent.
 */

/** Leaves all pictures of a product but its main ones out of the response. */
export const PRIMARY_IMAGES_ONLY = '$..Content.Images.Image[?(@.@IsPrimary != true)]';

/** A member that counts by being there. */
const switchedOn = (isOn?: boolean) => (isOn ? {} : undefined);

/** What is not given comes from the cookies; null leaves a tag out whatever they say. */
export interface Visit {
  sessionId?: string | null;
  gaId?: string | null;
  clientContext?: string | null;
}

/** Ties a request to the shopper's visit. */
export const makeClientInfoNode = ({
  sessionId = getSessionId(),
  gaId = getGAId(),
  clientContext = getClientContext(),
}: Visit = {}) => {
  const tags = { session_id: sessionId, analytics_id: gaId, context_variant: clientContext };
  const given = Object.entries(tags).flatMap(([Key, Value]) => (Value ? [{ Key, Value }] : []));
  return { ClientInfo: { Tags: { Tag: given } } };
};

/** One room, or a party that wants no room. */
export const makeAdultsNode = (quantity: number): RoomCriteria => ({
  GuestCriteria: { AdultType: { '@Quantity': quantity } },
});

interface ProductsWanted {
  merchListName?: string;
  productId?: OneOrMany<Id>;
  productType?: string;
  productUrl?: string;
}

/** By type, else by address, else by id: the service takes one kind of criterion. */
export const makeProductsCriteriaArray = ({ merchListName, productId, productType, productUrl }: ProductsWanted) => {
  if (productType) {
    const MerchandisingList = merchListName ? { ListCode: merchListName } : undefined;
    return [{ ProductTypeCriteria: { '@ProductTypeCode': productType, MerchandisingList } }];
  }
  if (productUrl) return [{ ProductCriteria: { '@ProductUrl': productUrl } }];
  return productId ? [productId].flat().map((id) => ({ ProductCriteria: { '@ProductId': id } })) : undefined;
};

export const makeProductsCriteriaNode = (wanted: ProductsWanted) => ({
  ProductsCriteria: makeProductsCriteriaArray(wanted),
});

export const makeMerchandisingListCriteriaNode = ({ merchListName }: { merchListName?: string }) => ({
  MerchandisingListCriteria: { ListCode: merchListName },
});

type ImageFilters = Pick<SearchQuery, 'imageSizeFlags' | 'imageTagFlags' | 'primaryImagesOnly'>;

/** Which pictures the service is to leave out. Flags name those that stay. */
export const makeJSONPathExclusion = ({ imageSizeFlags, imageTagFlags, primaryImagesOnly }: ImageFilters = {}) => {
  const expressions = [
    isFlags(imageSizeFlags) && ImageSize.flagsToApiExclusions(imageSizeFlags),
    isFlags(imageTagFlags) && ImageTag.flagsToApiExclusions(imageTagFlags),
    primaryImagesOnly && PRIMARY_IMAGES_ONLY,
  ];
  return expressions.flatMap((expression) => (expression ? [{ '@Expression': expression }] : []));
};

export const isFlags = (value: unknown): value is number => Number.isInteger(value);

export const makeResponseFiltersNode = ({ contentDetailFlags }: { contentDetailFlags?: number } = {}) =>
  contentDetailFlags
    ? {
        ResponseFilters: {
          JSONPathExclusion: [{ '@Expression': ContentDetail.flagsToApiExclusions(contentDetailFlags) }],
        },
      }
    : undefined;

interface Directives {
  aggregateLevel?: string;
  sort?: SearchQuery['sort'];
  /** Flags of `ProductInfo`. */
  mutatablePIFlags?: number;
  skuInfoFlags?: number;
  includeCategoryInfo?: boolean;
  includeCategoryGroupInfo?: boolean;
  includeFeaturedOffers?: boolean;
  additionalStartDateTime?: ServiceDateTime;
  additionalEndDateTime?: ServiceDateTime;
  dateAggregation?: string;
  includeCapacity?: boolean;
  includeCrossOutPricing?: boolean;
  includeNotices?: boolean;
  page?: { startAtResult: number; resultsPerPage: number };
  ResponseFilters?: { JSONPathExclusion: { '@Expression': string }[] };
}

/** What the response is to hold, and how its rows are put together. */
export const makeResultsDirectiveNode = (directives: Directives = {}) => {
  const { aggregateLevel, sort, page, ResponseFilters } = directives;
  return {
    ResultsDirectives: {
      Aggregate: aggregateLevel ? { '@Level': aggregateLevel } : undefined,
      Sort: sort,
      IncludeInfo: makeIncludeInfo(directives),
      IncludeRefInfo: makeIncludeRefInfo(directives),
      IncludeFeaturedOffers: switchedOn(directives.includeFeaturedOffers),
      IncludeAdditionalDateAvailability: makeAdditionalDates(directives),
      IncludeCapacity: switchedOn(directives.includeCapacity),
      IncludeCrossOutPricing: switchedOn(directives.includeCrossOutPricing),
      IncludeNotices: switchedOn(directives.includeNotices),
      Page:
        page?.startAtResult && page.resultsPerPage
          ? { '@StartAtResult': page.startAtResult, '@ResultsPerPage': page.resultsPerPage }
          : undefined,
      ResponseFilters,
    },
  };
};

const makeIncludeInfo = ({ mutatablePIFlags: productFlags, skuInfoFlags }: Directives) => {
  if (productFlags === undefined && skuInfoFlags === undefined) return undefined;
  return {
    IncludeProductInfo:
      productFlags === undefined ? undefined : { ProductInfo: ProductInfo.flagsToApiValues(productFlags) },
    IncludeSkuInfo: skuInfoFlags === undefined ? undefined : { SkuInfo: SkuInfo.flagsToApiValues(skuInfoFlags) },
  };
};

const makeIncludeRefInfo = ({ includeCategoryInfo, includeCategoryGroupInfo }: Directives) =>
  includeCategoryInfo || includeCategoryGroupInfo
    ? {
        IncludeCategoryInfo: switchedOn(includeCategoryInfo),
        IncludeCategoryGroupInfo: switchedOn(includeCategoryGroupInfo),
      }
    : undefined;

const makeAdditionalDates = ({ additionalStartDateTime, additionalEndDateTime, dateAggregation }: Directives) =>
  additionalStartDateTime && additionalEndDateTime && dateAggregation
    ? {
        DateCriteria: { StartDate: additionalStartDateTime, EndDate: additionalEndDateTime },
        DateAggregation: dateAggregation,
      }
    : undefined;

/** The query of the optimized search. */
export type OptimizedSearch = ProductsWanted &
  Omit<Directives, 'sort' | 'mutatablePIFlags' | 'skuInfoFlags' | 'ResponseFilters'> & {
    sessionId?: string;
    gaId?: string;
    /** "IDENTIFIED" for a shopper with member deals. */
    userStatus?: string;
    startDateTime?: ServiceDateTime;
    endDateTime?: ServiceDateTime;
    quantity?: number;
    includeUnavailable?: boolean;
    contentDetailFlags?: number;
  };

/** The body of the optimized search. */
export const makeSearchRequestNode = (search: OptimizedSearch) => {
  const { sessionId, gaId, userStatus, merchListName, startDateTime, endDateTime, quantity = 1 } = search;
  return {
    SearchRequest: {
      ...makeClientInfoNode({ sessionId, gaId }),
      UserProfileInfo: { '@Status': userStatus },
      ...makeProductsCriteriaNode(search),
      ...(merchListName && makeMerchandisingListCriteriaNode(search)),
      DateCriteria: { StartDate: startDateTime, EndDate: endDateTime },
      QuantityCriteria: { InventoryUnit: [makeAdultsNode(quantity)] },
      AvailabilityCriteria: { IncludeUnavailable: search.includeUnavailable },
      ...makeResultsDirectiveNode({
        aggregateLevel: search.aggregateLevel,
        dateAggregation: search.dateAggregation,
        additionalStartDateTime: search.additionalStartDateTime,
        additionalEndDateTime: search.additionalEndDateTime,
        includeCapacity: search.includeCapacity,
        includeCrossOutPricing: search.includeCrossOutPricing,
        includeFeaturedOffers: search.includeFeaturedOffers,
        includeNotices: search.includeNotices,
        page: search.page,
        ...makeResponseFiltersNode(search),
      }),
    },
  };
};
