import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import { postJson, postOptions, send } from './core';

export type EmailSubscription = { EmailSubscriptionResponse?: WithErrors & { Status?: string } };

export const manageEmailSubscription = async (email?: string, action = 'subscribe'): Promise<EmailSubscription> => {
  if (!email) throw new Error('Email is required in query');
  return postJson(urls().EMAIL_SUBSCRIPTION, {
    EmailSubscriptionRequest: { EmailSubscription: { EmailAddress: email, Action: action } },
  });
};

/** Tells the newsletter's service who is about to buy. Nobody waits for it, and nothing hangs on its response. */
export const submitUserDataToSalesForceMarketing = (shopper: {
  firstName?: string;
  lastName?: string;
  email?: string;
}): void => {
  send(urls().SALESFORCE_DATA_EXTENSION, postOptions(shopper)).catch(() => undefined);
};
