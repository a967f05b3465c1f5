import { connection } from '@/core/connection/connection.reducer';
import { transitionReducer } from '@/core/navigation/navigation.reducer';
import { seatMapSvgReducer } from '@/retail-travel/skuSeating/seatMapSvg.reducer';

/** The pieces of state that only the phone app has. */
export const rootReducer = { seatMapSvg: seatMapSvgReducer, connection, transition: transitionReducer };
