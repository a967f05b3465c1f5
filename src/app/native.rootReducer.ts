import { transitionReducer } from '@/navigation/navigation.reducer';
import { seatMapSvgReducer } from '@/shop/tickets/skuSeating/seatMapSvg.reducer';
import { connection } from '@/ui/connection/connection.reducer';

/** The pieces of state that only the phone app has. */
export const rootReducer = { seatMapSvg: seatMapSvgReducer, connection, transition: transitionReducer };
