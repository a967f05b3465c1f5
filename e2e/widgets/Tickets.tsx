import { View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { showInformation } from '@/screens/tickets/skus/informationSheet';
import { SkuSlice } from '@/screens/tickets/skus/SkuSlice';
import { SkuSliceForActivity } from '@/screens/tickets/skus/SkuSliceForActivity';

const ticket = (id: string, name: string, price: number, left: number, more?: OrderItem): OrderItem => ({
  '@ItemId': id,
  '@SkuId': id,
  '@EquivalencyKey': id,
  '@SkuName': name,
  '@IsAvailable': true,
  Price: price,
  Availability: [{ QuantityAvailable: left }],
  ...more,
});

const sale = {
  Name: 'Spring Lights Sale',
  Details: {
    MarketingDescription: 'A quarter off the best seats.',
    Terms: { Term: [{ $: 'Until the lights go out.' }] },
  },
};

/** What can be chosen on the ticket page: press "Select" for the number. */
export const Tickets = () => (
  <View>
    <SkuSlice
      productType="SHOW"
      onInfoPress={showInformation}
      sku={ticket('1', 'Open Seating, Front Rows', 89, 40, {
        BasePrice: 119,
        Notes: 'Doors open at six.',
        Promotions: { Promotion: [sale] },
      })}
    />
    <SkuSlice productType="SHOW" sku={ticket('2', 'Table for Two', 148, 4, { MinPurchaseQuantity: 2 })} />
    <SkuSlice productType="SHOW" sku={ticket('3', 'Balcony', 45, 0)} />
    <SkuSliceForActivity
      productType="TOUR"
      sku={ticket('4', 'Window seat', 219, 9, { TheaterMap: [{ Path: '/artwork/seatmap.png' }] })}
    />
  </View>
);
