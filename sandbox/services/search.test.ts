import type { JsonRecord } from '../json';

const { origin, controls } = sandbox;

// A Friday.
beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const product = (id: number) => ({ ProductCriteria: { '@ProductId': String(id) } });
const sku = (id: number) => ({ SkuCriteria: { '@SkuId': String(id) } });
const type = (code: string) => ({ ProductTypeCriteria: { '@ProductTypeCode': code } });

interface Asked {
  criteria: JsonRecord | readonly JsonRecord[];
  level?: string;
  sort?: JsonRecord;
  from?: string;
  until?: string;
  adults?: readonly number[];
  unavailable?: boolean;
  member?: boolean;
  query?: string;
}

const search = async ({ criteria, level, from = '2027-03-05', until = from, ...more }: Asked) => {
  const { adults = [1], unavailable = true, member, sort, query = '' } = more;
  const SearchRequest = {
    ClientInfo: { Tags: { Tag: [{ Key: 'session_id', Value: '3f9a77' }] } },
    UserProfileInfo: { '@Status': member ? 'IDENTIFIED' : 'UNIDENTIFIED' },
    ProductsCriteria: criteria,
    DateCriteria: { StartDate: `${from}T00:00:00`, EndDate: `${until}T23:59:59` },
    QuantityCriteria: {
      InventoryUnit: adults.map((count) => ({ GuestCriteria: { AdultType: { '@Quantity': count } } })),
    },
    AvailabilityCriteria: { IncludeUnavailable: unavailable },
    ResultsDirectives: { Aggregate: level && { '@Level': level }, Sort: sort },
  };
  const response = await fetch(`${origin}/www.example.com/api/requestSearch${query}`, {
    method: 'POST',
    body: JSON.stringify([{ SearchRequest }]),
  });
  return (await response.json()).SearchResponse.Results;
};

const item = (id: string, more: object = {}) => expect.objectContaining({ '@ItemId': id, ...more });

test.each<[string, Asked, unknown[]]>([
  [
    'a row for each performance, for one ticket even when a hotel stay is asked for',
    { criteria: product(101), level: 'EVENT_DATE', adults: [2, 2] },
    [
      item('1016.202703051930.1.3f9a', { Price: 56, PurchaseCutoff: '2027-03-05T17:30:00' }),
      item('1016.202703052200.1.3f9a'),
    ],
  ],
  [
    'a row for each ticket type, cheapest first, sold-out ones too',
    { criteria: product(102) },
    [item('1022.202703052000.1.3f9a', { '@IsChildRate': true }), item('1021.202703052000.1.3f9a')],
  ],
  [
    'one row that stands for the whole quantity of a ticket type',
    { criteria: sku(1021), adults: [3] },
    [
      item('1021.202703052000.3.3f9a', {
        Price: 111,
        Availability: [expect.objectContaining({ Quantity: 3, Price: 37 })],
      }),
    ],
  ],
  ['no row for more tickets than are left', { criteria: sku(1021), adults: [16] }, []],
  [
    'rooms for a stay: dearer on Friday and Saturday, and for a third guest',
    { criteria: product(204), level: 'SKU', until: '2027-03-08', adults: [2, 3] },
    [item('2041.20270305.20270308.2_3.3f9a', { Price: 2 * (140 + 140 + 112) })],
  ],
  [
    'a day ticket, which ends when it starts and has no plan of a house',
    { criteria: sku(4011) },
    [item('4011.202703050000.1.3f9a', { EndDate: '2027-03-05T00:00:00' })],
  ],
  [
    'a table for the whole party, told by its time',
    { criteria: product(601), level: 'PRODUCT', adults: [4], from: '2027-03-06' },
    ['17:30', '18:30', '19:30', '20:30'].map((time) =>
      expect.objectContaining({
        Availability: [expect.objectContaining({ Quantity: 4, Date: `2027-03-06T${time}:00` })],
      }),
    ),
  ],
])('a search gives %s', async (_, asked, rows) => {
  expect((await search(asked)).OrderItem).toEqual(rows);
});

test('the address can ask what a record asks', async () => {
  const query = new URLSearchParams({
    start_date: '2027-03-05T00:00:00',
    end_date: '2027-03-05T23:59:59',
    aggregate: 'PRODUCT',
    include_unavail: 'true',
    product_type: 'TOUR',
    session_id: '3f9a77',
  });
  const response = await fetch(`${origin}/www.example.com/api/requestSearch?${query}`);
  const { SearchResponse } = await response.json();
  expect(SearchResponse.Results).toEqual(await search({ criteria: type('TOUR'), level: 'PRODUCT' }));
  expect(SearchResponse.Results.OrderItem).toHaveLength(16);
});

test('a list of products shows what cannot be had only when asked to', async () => {
  const all = await search({ criteria: type('SHOW'), level: 'PRODUCT' });
  const soldOut = { '@ProductId': 106, '@IsAvailable': false };
  expect(all.OrderItem).toContainEqual(expect.objectContaining(soldOut));
  const available = await search({ criteria: type('SHOW'), level: 'PRODUCT', unavailable: false });
  expect(available.OrderItem).not.toContainEqual(expect.objectContaining({ '@IsAvailable': false }));
});

test.each([
  ['ASC', [203, 204, 201, 104]],
  ['DESC', [201, 204, 203, 104]],
])('products are sorted by rating (%s), those without one last', async (order, expected) => {
  const criteria = [104, 203, 204, 201].map(product);
  const asked = { criteria, level: 'PRODUCT', until: '2027-03-06', sort: { '@By': 'RATING', '@Order': order } };
  const { OrderItem } = await search(asked);
  expect(OrderItem.map((row: JsonRecord) => row['@ProductId'])).toEqual(expected);
});

test('a product without a performance in the window says when its first one is', async () => {
  const { OrderItem, AdditionalDateAvailability } = await search({ criteria: product(104), until: '2027-12-31' });
  expect(OrderItem[0].StartDate).toBe('2027-04-19T21:00:00');
  const [{ Availability, FirstAvailability }] = AdditionalDateAvailability.ProductAvailability;
  expect(FirstAvailability).toBe('2027-04-19T21:00:00');
  expect(Availability[0]).toEqual({ Month: 4, Day: 19, Year: 2027, DayOfWeek: 1, Time: '21:00' });
});

test('members get their price, and keep it in the item id', async () => {
  const { OrderItem } = await search({ criteria: sku(1011), member: true });
  expect(OrderItem).toEqual([item('1011.202703051930.1.3f9a-md', { Price: 80.1, BasePrice: 119 })]);
});

test('hidden hotels stand in a list of their own', async () => {
  const ids = async (query: string) => {
    const { OrderItem } = await search({ criteria: type('HOTEL'), level: 'PRODUCT', until: '2027-03-07', query });
    return OrderItem.map((row: JsonRecord) => row['@ProductId']);
  };
  expect(await ids('?opaque=true')).toEqual([202]);
  expect(await ids('')).not.toContain(202);
});
