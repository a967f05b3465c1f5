import type { OrderItem } from './orderItems';
import type { Id, OneOrMany } from './values';

export type ServiceError = {
  '@Code'?: Id;
  $?: string;
  Description?: string;
  /** The record in whose `Errors` the entry stood. The client adds it. */
  parent?: ServiceRecord;
};

type ServiceRecord = OrderItem & { [key: string]: unknown };

export type WithErrors = { Errors?: { Error?: OneOrMany<ServiceError> } };

export type MessageDefinition = {
  id?: string;
  defaultMessage?: string;
  values?: Record<string, Id | undefined>;
};

/** What went wrong, in words for the shopper. `errorText` turns it into the text to show. */
export type ErrorRecord = {
  code?: Id;
  messageDef: MessageDefinition;
  systemMessage?: string;
  /** The line of the cart that it is about, by its equivalency key. */
  itemKey?: string;
};
