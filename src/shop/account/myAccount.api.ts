import * as dromethApi from '@/api/dromethApi';

/*
 * The account's calls of the service. Scripts of experiments get exactly what is exported here.
 */

export {
  forgotPasswordRequest,
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  manageEmailSubscription,
  registerProfileWithData,
  resetPasswordRequest,
  updateUserProfile,
} from '@/api/dromethApi';

/** The response keeps what the kit has told of the shopper: its token serves to renew the login. */
export const loginWithThirdPartyToken = async <Info extends dromethApi.ThirdPartyAccount>(info: Info) => {
  const response = await dromethApi.loginWithThirdPartyToken(info);
  return { ...response, ...info, thirdPartyType: info.thirdPartyType };
};

export const registerWithThirdPartyAccount = async <
  Info extends NonNullable<Parameters<typeof dromethApi.registerWithThirdPartyAccount>[0]>,
>(
  info: Info,
) => {
  const response = await dromethApi.registerWithThirdPartyAccount(info);
  return { ...response, ...info };
};
