import { useEffect, useEffectEvent, useState } from 'react';
import { errorText } from '@/api/records/messages';
import { NO_RESPONSE } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import { useSelector } from '@/core/store/hooks';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { accountStatus, myAccount } from '@/shop/account/myAccount.selectors';

type Failure = readonly ErrorRecord[];

/** Each failure has a list of its own, by which it is known. */
let lastHandled: Failure | undefined;

/**
 * Handles each failed sign-in once, though several screens that sign in can be mounted. One from before the screen was
 * opened is no news: nobody has typed anything when a login could not be renewed.
 */
export const useSignInFailure = (handle: (errors: Failure) => void): void => {
  const failure = useSelector((state) =>
    accountStatus(state) === MY_ACCOUNT_STATUS.ERROR ? myAccount(state).errors : undefined,
  );
  const [earlier] = useState(failure);
  const handleOnce = useEffectEvent(() => {
    if (!failure || failure === earlier || failure === lastHandled) return;
    lastHandled = failure;
    handle(failure);
  });
  useEffect(() => handleOnce(), [failure]);
};

const UNKNOWN = 'An unknown error has occurred, please contact Ardenza Technical Support';

/** What the last reason of the service says, which can be nothing. */
export const failureText = (errors: Failure): string => {
  const last = errors.at(-1);
  if (!last || last.code === NO_RESPONSE) return UNKNOWN;
  return last.messageDef.defaultMessage ? errorText(last) : '';
};
