import { createToggleSelector } from './simpleToggle.selectors';

/** On while the results on screen are to be searched for again. */
export const toggleNativeRefreshSel = createToggleSelector('NativeRefresh');
export const toggleFiltersMenuSel = createToggleSelector('FiltersMenu');
export const toggleProductDetailsClubDetails = createToggleSelector('productDetailsClubDetails');
export const toggleBottomSheetSel = createToggleSelector('BottomSheet');
export const toggleSortOptionsDialogSel = createToggleSelector('SortOptionsDialog');
export const toggleDescriptionModalSel = createToggleSelector('DescriptionModal');
export const toggleDropdownSel = createToggleSelector('DropdownModal');
