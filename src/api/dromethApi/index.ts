/** The client of the seller's commerce service. */
export * from './catalog';
export * from './core';
export * from './fullText';
export * from './merchandising';
export * from './orders';
export * from './search';
export * from './seats';
export * from './userProfile';
