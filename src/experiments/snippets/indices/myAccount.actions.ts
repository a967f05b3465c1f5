/** Everything that can be done with the account. */
export * from '@/shop/account/myAccount.actions';
export * from '@/shop/account/myAccount.flows';
export * from '../extras/myAccount.flows';
