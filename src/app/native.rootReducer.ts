import { transitionReducer } from '@/navigation/navigation.reducer';
import { connection } from '@/shop/connection/connection.reducer';
import { seatMapSvgReducer } from '@/shop/tickets/skuSeating/seatMapSvg.reducer';

/** The pieces of state that only the phone app has. */
export const rootReducer = { seatMapSvg: seatMapSvgReducer, connection, transition: transitionReducer };
