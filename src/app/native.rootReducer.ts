import { transitionReducer } from '@/navigation/navigation.reducer';
import { connection } from '@/shop/connection/connection.reducer';
import { seatMapSvgReducer } from '@/shop/tickets/skuSeating/seatMapSvg.reducer';

/** Pieces of state for which a web page would have no use. A new one stands with all others, in `root.reducer.ts`. */
export const rootReducer = { seatMapSvg: seatMapSvgReducer, connection, transition: transitionReducer };
