import { createContext } from 'react';

/**
 * What `useIsInFront` tells, for pieces that can also stand outside all screens: there it is true. The fields of a hidden form
 * take no part in a commit.
 */
export const ScreenInFront = createContext(true);
