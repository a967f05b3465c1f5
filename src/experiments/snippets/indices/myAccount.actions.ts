/** Everything that can be done with the account. */
export * from '../extras/account/myAccount.flows';
export * from '@/shop/account/myAccount.actions';
/** @public */
export { MY_ACCOUNT_STATUS as STATUS } from '@/shop/account/myAccount.constants';
export * from '@/shop/account/myAccount.flows';
