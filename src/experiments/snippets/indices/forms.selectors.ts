/** Everything that can be read from the forms. */
export * from '../extras/pages/forms.selectors';
export * from '@/core/forms/forms.selectors';
export * from '@/shop/account/travelers.selectors';
