import { createContext } from 'react';

/** Whether the screen around a form is in front. The fields of a hidden one take no part in a commit. */
export const ScreenInFront = createContext(true);
