/** Everything that can be read from the forms. */
export * from '@/core/forms/forms.selectors';
export * from '@/shop/account/travelers.selectors';
export * from '../extras/pages/forms.selectors';
