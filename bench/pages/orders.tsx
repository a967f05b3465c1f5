import { flushSync } from 'react-dom';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { ProductInfo } from '@/api/api.constants';
import type { ProfileOrder } from '@/api/types/account';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import type { Store } from '@/core/store/storeHolder';
import { OrderHistoryList } from '@/screens/account/orders/OrderHistoryList';
import { OrderHistorySlice } from '@/screens/account/orders/OrderHistorySlice';
import { CONSTANTS } from '@/shop/account/myAccount.constants';
import { getFilteredOrders, type ItemOrder } from '@/shop/account/myAccount.selectors';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import { Form, TextField } from '@/ui/forms';
import { addDays, today } from '../../sandbox/time';
import { timesAsLong } from '../budget';
import { openRendering, timeAlone, timeOf } from './rendering';

const WRITES = 50;
const FIELD = 'Global.FirstName';

const day = addDays(today(Date.now()), 30);

/** Two tickets each, to fifty shows. */
const orders = Array.from({ length: 50 }, (_, index): ProfileOrder => {
  const id = `B${index}`;
  return {
    '@Id': id,
    '@ConfirmationNumber': id,
    '@OrderDate': `${day}T11:24:00`,
    '@Total': '203.95',
    Status: { '@StatusCode': 'SUCCESS' },
    OrderItems: {
      OrderItem: [
        {
          '@Id': `${id}-1`,
          ProductInfo: {
            '@ProductId': '101',
            '@ProductType': 'Show',
            '@ProductName': `The Late Show No. ${index}`,
            '@EventDate': `${day}T19:30:00`,
            '@EventEndDate': `${day}T21:00:00`,
          },
          TicketingInfo: { Tickets: { Ticket: [{}, {}] } },
        },
      ],
    },
  };
});

/** The same words, without the kit. */
const words = ['Order Completed', '$203.95', 'Fri, Jan 1, 2027 11:24 AM', 'FRIDAY', '1', 'JANUARY', '7:30', 'PM', '2'];

const PlainList = () => (
  <FlatList
    data={orders}
    initialNumToRender={3}
    renderItem={({ item }) => (
      <View style={styles.row}>
        <Image source={{ uri: '/media/show-01.jpg' }} style={styles.picture} />
        <Text>SHOW</Text>
        <Text>{`The Late Show ${item['@Id']}`}</Text>
        <Text>Order # {item['@ConfirmationNumber']}</Text>
        {words.map((word) => (
          <Text key={word}>{word}</Text>
        ))}
        <Text>TICKETS</Text>
      </View>
    )}
  />
);

/** Fifty cards, or nothing, above the field that is written to. */
const Page = ({ cards }: { cards: readonly ItemOrder[] }) => (
  <Form formSelector={guestInfoForm}>
    <TextField fieldKey={FIELD} label="First Name" />
    {cards.map((order) => (
      <OrderHistorySlice key={order['@Id']} order={order} />
    ))}
  </Form>
);

const measure = async ({ dispatch, getState }: Store) => {
  dispatch({ type: CONSTANTS.GET_ORDERS, payload: orders });
  const cards = getFilteredOrders(getState());
  if (cards.length !== orders.length) throw new Error(`${cards.length} cards`);
  await dispatch(getProductCatalogData({ productId: ['101'], productInfoFlags: ProductInfo.Flags.Images }));
  // To hand over a request takes a browser longer than to render the list that makes it.
  globalThis.fetch = () => new Promise(() => {});

  let writes = 0;
  const timeOfWrites = (shown: readonly ItemOrder[]) => {
    timeOf(<Page cards={shown} />);
    const begun = performance.now();
    for (let i = 0; i < WRITES; i++)
      flushSync(() => dispatch(updateFormFieldValue(guestInfoForm, FIELD, String(writes++))));
    const milliseconds = performance.now() - begun;
    timeOf(null);
    return milliseconds;
  };
  const rows = () => timeAlone(<PlainList />);
  Object.assign(globalThis, {
    ordersToRows: await timesAsLong(() => timeAlone(<OrderHistoryList {...resting} />), rows),
    writeToAlone: await timesAsLong(
      () => timeOfWrites(cards),
      () => timeOfWrites([]),
    ),
  });
};

const resting = { showPastOrders: false, isLoaded: true, isRefreshing: false, onRefresh: () => {} };

const styles = StyleSheet.create({ row: { height: 369 }, picture: { width: 366, height: 150 } });

openRendering('Orders', (store) => void measure(store));
