/**
 * The key under which one ticket type of one event is known in selection, quantities, seats and cart. The service
 * writes it as an attribute, its seat calls as an element.
 */
export const equivalencyKey = (sku: { '@EquivalencyKey'?: string; EquivalencyKey?: string }) =>
  sku['@EquivalencyKey'] || sku.EquivalencyKey;
