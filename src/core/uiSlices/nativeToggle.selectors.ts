import { createToggleSelector } from './simpleToggle.selectors';

/** On while the results on screen are to be searched for again. */
export const toggleNativeRefreshSel = createToggleSelector('NativeRefresh');
