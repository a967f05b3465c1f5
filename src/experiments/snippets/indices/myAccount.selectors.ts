/** Everything that can be read of the account. */
export * from '@/shop/account/myAccount.selectors';
export * from '../extras/account/myAccount.selectors';
