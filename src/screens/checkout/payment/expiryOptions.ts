import type { DropdownOption } from '@/ui/forms';

/** The form counts the months from 0. */
export const expiryMonthOptions: readonly DropdownOption[] = Array.from({ length: 12 }, (_, month) => ({
  label: String(month + 1).padStart(2, '0'),
  value: String(month),
}));

const thisYear = new Date().getFullYear();

export const expiryYearOptions: readonly DropdownOption[] = Array.from({ length: 20 }, (_, index) => {
  const year = String(thisYear + index);
  return { label: year, value: year };
});
