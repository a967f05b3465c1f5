import type { SeatRecord } from '@/api/types/seats';
import { orbelDateFromServerString } from '@/core/dates';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { selectItemQuantity } from '@/shop/buying/chooseSeats';
import { getProductSkus, setSelectedDateTime } from '@/shop/tickets/productSkus/productSkus.actions';
import { getSelectedSkus, skuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { getSeats, ticketTypesWithAssignedSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { getSeatAvailability, seatMouseEnter } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { openShop } from '@/testing/openShop';
import { seatClick } from './seatClick.flows';
import { closeSeatMap, goToSeatSelection } from './seatMap.flows';
import { transferSeatsToDate, updateQuantityAndRequestSeats } from './seatQuantity.flows';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const [friday, saturday] = ['2027-03-05T19:30:00', '2027-03-06T19:30:00'];

/** The seat map of a show, with the best two seats held. */
const openSeatMap = async () => {
  const { dispatch, read, subscribe } = await openShop();
  const loaded = () =>
    new Promise<void>((resolve) => {
      const check = () => read((state) => state.browse.skuSeating.requests) || resolve();
      subscribe(check);
      check();
    });
  const query = { productId: 101, startDateTime: friday, endDateTime: saturday, ignoreAggregate: true, noCache: true };
  await dispatch(getProductSkus(query));
  dispatch(setSelectedDateTime('20270305-1930'));
  await dispatch(getSeatAvailability());
  await dispatch(selectItemQuantity({ quantity: 2 }));
  await loaded();
  const held = () =>
    read(ticketTypesWithAssignedSeats).map(
      ({ equivalencyKey, assignedSeats = [] }) => `${equivalencyKey} ${assignedSeats.length}`,
    );
  return { dispatch, read, loaded, held };
};

test.each([
  ['a seat of another ticket type has the service hold it', 'A', 'K1011202703051930', false],
  ['a seat of the same ticket type has the service hold it', 'F', 'K1016202703051930', false],
  ['a seat that somebody else has just taken brings the best ones', 'F', 'K1016202703051930', true],
])('a click on %s', async (_, section, key, isTaken) => {
  const { dispatch, read, loaded, held } = await openSeatMap();
  const isWanted = ({ sectionCode, available }: SeatRecord) => sectionCode === section && available === true;
  const seat = Object.values(read(getSeats)).findLast(isWanted) ?? {};
  const { seatId = '' } = seat;
  const hold = { holder: 'somebody', sku: 1016, lockId: 'X', expires: Date.parse('2027-03-06'), relocks: 0 };
  if (isTaken) controls.change(['seats', '101.202703051930', seatId], hold);
  dispatch(seatMouseEnter(seat));
  await dispatch(seatClick({ seat, isSeatInSelectedTicketType: section === 'F' }));
  await loaded();
  expect([held(), read(getSelectedSkus)]).toEqual([[`${key} 2`], [key]]);
  expect(read(getSeats)[seatId]).toMatchObject({ available: false, locked: !isTaken });
});

test.each([
  ['three', 3, ['K1016202703051930 3']],
  ['no', 0, []],
])('a change to %s tickets brings as many seats', async (_, quantity, expected) => {
  const { dispatch, read, loaded, held } = await openSeatMap();
  const [record] = read(skuQuantitiesSelector);
  const change = { skuItemId: record?.ItemId, ticketType: record?.EquivalencyKey ?? '', quantity };
  await dispatch(updateQuantityAndRequestSeats(change));
  await loaded();
  expect([held(), read(skuQuantitiesSelector).map(({ Quantity }) => Quantity)]).toEqual([
    expected,
    quantity ? [3] : [],
  ]);
});

test('held seats move to another day', async () => {
  const { dispatch, read, loaded, held } = await openSeatMap();
  const move = (start: string) =>
    dispatch(transferSeatsToDate(read(ticketTypesWithAssignedSeats), orbelDateFromServerString(start), true));
  await move(saturday);
  await loaded();
  expect(held()).toEqual(['K1016202703061930 2']);
});

test('whoever closes the map gives the seats back', async () => {
  const { dispatch, read, loaded, held } = await openSeatMap();
  dispatch(closeSeatMap());
  await loaded();
  expect([held(), read(getSelectedSkus), controls.read(['seats', '101.202703051930'])]).toEqual([[], [], {}]);
});

test.each([
  [101, 'showSeatSelection', true],
  [102, 'show', undefined],
])('show %i opens the route "%s"', async (productID, name, hasSeats) => {
  const { dispatch, read } = await openShop();
  const linkDetails = { name: 'show', params: { productID } };
  const opened = await dispatch(
    goToSeatSelection({ linkDetails, startDate: orbelDateFromServerString(hasSeats ? friday : '2027-03-06T20:00:00') }),
  );
  expect([opened.payload, read(toggleTicketQuantitySelection)]).toEqual([{ ...linkDetails, name }, hasSeats]);
});
