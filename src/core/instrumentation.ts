/** What a control or a screen tells analytics of itself when the shopper uses it. */
export interface I13nModel {
  readonly category?: string;
  readonly action?: string;
  readonly type?: string;
  readonly label?: unknown;
  readonly value?: unknown;
  /** Names a click on seats or on the cart, in place of action and type. */
  readonly event?: string;
  readonly nonInteraction?: boolean;
  /** A change is only reported when there is one. */
  readonly changeType?: string;
  /** Place in a list, counted from 1. */
  readonly position?: number;
  /** The same, for lists of search results. */
  readonly listPosition?: number;
  readonly productData?: Readonly<Record<string, unknown>>;
  readonly eventData?: Readonly<Record<string, unknown>>;
  /** A finished hit, sent unchanged in place of everything above. */
  readonly params?: Readonly<Record<string, unknown>>;
  readonly addToCartData?: readonly AddToCartItem[];
  readonly seatAssignmentData?: Readonly<Record<string, unknown>>;
  readonly removeCartData?: {
    readonly productName?: string;
    readonly productId?: string | number;
    readonly productSkuId?: string | number;
    readonly productSkuQuantity?: string | number;
    readonly productPrices?: string | number;
  };
  readonly insuranceOfferId?: string | number;
  readonly impressionType?: 'searchResult' | 'recentlySeen' | 'merchList' | 'default';
  /** Impressions of one group are reported once in so many milliseconds. */
  readonly throttle?: { readonly group?: string; readonly ms?: number };
  readonly merchListName?: string;
  readonly searchSort?: string;
  readonly asyncPush?: boolean;
  readonly asyncDelayMs?: number;
}

export interface AddToCartItem {
  readonly productId?: string | number;
  readonly productName?: string;
  readonly price: number;
  readonly qty: number;
  readonly isHotel?: boolean;
  readonly promoId?: string | number;
  readonly productType?: string;
  readonly skuId?: string | number;
  readonly skuName?: string;
}

/** Screens hand it to the actions that they dispatch, which report through it. */
export interface Instrumentation {
  executeEvent(
    name: 'click' | 'enterViewport' | 'change' | 'impression' | 'pageview',
    payload?: { readonly i13nModel?: I13nModel },
    callback?: () => void,
  ): void;
}
