import { useEffect, useEffectEvent } from 'react';
import { createLogger } from '@/core/logger/logger';
import { useStore } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { renewOrEndLogin } from '@/shop/account/myAccount.nativeActions';
import { hasLogin } from '@/shop/account/myAccount.selectors';
import { useCityDay } from '@/ui/dates/useCityDay';

const logger = createLogger('orbel-app-adnz-native.login');

/**
 * Each time the screen comes to the front, and on each day that it is left open, renews a login that has run out, and then
 * loads what is there for somebody who is signed in. A login that cannot be renewed ends, unless the shopper has gone on
 * meanwhile: to a ticket that they are showing at a door, or to an order that they are typing.
 */
export const useRenewedLogin = (load: () => Promise<unknown>): void => {
  const { dispatch, getState } = useStore();
  const isInFront = useIsInFront();
  const today = useCityDay();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (!isInFront) return undefined;
    let hasGoneOn = false;
    const run = async () => {
      await dispatch(renewOrEndLogin(() => !hasGoneOn));
      if (hasLogin(getState())) await loadNow();
    };
    run().catch((error: unknown) => logger.error(error));
    return () => {
      hasGoneOn = true;
    };
  }, [isInFront, today, dispatch, getState]);
};
