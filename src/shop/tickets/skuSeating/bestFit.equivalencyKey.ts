import type { SkuAvailability } from '@/shop/tickets/productSkus/availableSkus.selectors';

/** The cheapest ticket type that can seat so many, by its equivalency key. What the service leaves out doesn't count. */
export const getEquivalencyKeyOfBestFit = (
  availabilities: Readonly<Record<string, SkuAvailability>> | undefined,
  quantity: number | undefined,
): string | undefined => {
  if (!availabilities || !quantity) return undefined;
  const [best] = Object.entries(availabilities)
    .filter(
      ([, { AssignedSeatsAvailable, Quantity, minimumQuantity }]) =>
        (AssignedSeatsAvailable ?? quantity) >= quantity &&
        (Quantity ?? quantity) <= quantity &&
        (minimumQuantity ?? quantity) <= quantity,
    )
    .sort(([, a], [, b]) => (a.Price ?? 0) - (b.Price ?? 0));
  return best?.[0];
};
