import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import { postJson } from './core';

export type EmailSubscription = { EmailSubscriptionResponse?: WithErrors & { Status?: string } };

export const manageEmailSubscription = async (email?: string, action = 'subscribe'): Promise<EmailSubscription> => {
  if (!email) throw new Error('Email is required in query');
  return postJson(urls().EMAIL_SUBSCRIPTION, {
    EmailSubscriptionRequest: { EmailSubscription: { EmailAddress: email, Action: action } },
  });
};
