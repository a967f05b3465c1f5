/** The attribute by which the seller's tag manager finds an element. @public */
export const tagKey = 'data-ui-tag';

/** To be spread onto the element. */
export const externalData = (tag?: string) => (tag ? { [tagKey]: tag } : {});
