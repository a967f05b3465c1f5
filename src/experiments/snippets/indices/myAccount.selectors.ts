/** Everything that can be read of the account. */
export * from '../extras/account/myAccount.selectors';
export * from '@/shop/account/myAccount.selectors';
