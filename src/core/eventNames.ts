import { createConstants } from './actionKit';

/**
 * The app's events on the bus, each with what its listeners are called with. `cartNews.ts` adds the one that hands over
 * lines of the cart, which are not known here.
 */
export interface AppEvents {
  /** Opens the overlay with the experiments. */
  FORKLINE_EXPERIMENTS: [];
  /** Shows the developer menu, or hides it. */
  TOGGLE_DEV_MENU: [];
  /** A list opens in the place of the keyboard, and is announced as a keyboard is. */
  dropdownShow: [frame: { endCoordinates: { height: number } }];
  /** For scripts: the app doesn't listen. */
  dropdownHide: [];
  /** For scripts: false when the slider of prices is touched, true when it is let go. */
  DisableModalScrolling: [isReleased: boolean];
  onSeatTap: [seat: { seatKey: string }];
  /** What has changed in the cart without the shopper's doing. The `reason` is that of a promo code. */
  cartNews: [
    news: {
      haveLinesLeft?: boolean;
      hasDiscountLeft?: boolean;
      havePricesRisen?: boolean;
      havePricesChanged?: boolean;
      reason?: string;
    },
  ];
  /** Tells whether the shopper sees the end of the checkout's page. */
  billingReachedBottom: [hasReached: boolean];
}

/** Those of the developer tools. @public */
export const EVENT_NAMES = createConstants('FORKLINE_EXPERIMENTS', 'TOGGLE_DEV_MENU');

/** Those that an entry of the developer menu stands for. @public */
export const EVENTS: readonly (keyof AppEvents)[] = [EVENT_NAMES.FORKLINE_EXPERIMENTS];
