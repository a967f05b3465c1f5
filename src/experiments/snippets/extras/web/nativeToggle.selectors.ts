import { createToggleSelector } from '@/core/uiSlices/simpleToggle.selectors';

export const toggleFiltersMenuSel = createToggleSelector('FiltersMenu');
export const toggleProductDetailsClubDetails = createToggleSelector('productDetailsClubDetails');
export const toggleBottomSheetSel = createToggleSelector('BottomSheet');
export const toggleSortOptionsDialogSel = createToggleSelector('SortOptionsDialog');
export const toggleDescriptionModalSel = createToggleSelector('DescriptionModal');
export const toggleDropdownSel = createToggleSelector('DropdownModal');
