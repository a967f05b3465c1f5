import { Dropdown, type DropdownProps } from '@/ui/forms';
import { billingCountryOptions } from './countries';

/** A form that names no country yet gets the United States. */
export const BillingCountryField = (props: Omit<DropdownProps, 'options'>) => (
  <Dropdown label="Country" defaultValue="US" {...props} options={billingCountryOptions} />
);
