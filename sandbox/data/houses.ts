import type { Sku } from '../products';

const sections = ['Front Center', 'Front Left', 'Front Right', 'Rear Left', 'Rear Center', 'Rear Right'];

/** A ticket type for each of the house's sections A to F, by their prices, which may have a full price beside them. */
export const seatedSkus = (
  product: number,
  prices: readonly (readonly [price: number, basePrice?: number])[],
): Omit<Sku, 'productId'>[] =>
  prices.map(([price, basePrice], index) => {
    const section = 'ABCDEF'.charAt(index);
    return {
      id: product * 10 + index + 1,
      name: sections[index] ?? '',
      price,
      basePrice,
      fee: 8,
      tax: 3.5,
      sections: [section],
      colour: section,
      fulfillment: ['PRINT_AT_HOME'],
      tickets: 'picture',
    };
  });
