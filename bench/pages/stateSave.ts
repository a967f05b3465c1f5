import { persistence } from '@/core/config/persistenceRules';
import { expiryDecorator } from '@/core/persistence/expiryDecorator';
import { hybridStorageEngine } from '@/core/persistence/hybridStorageEngine';
import { sealedStorage } from '@/core/persistence/sealedStorage';
import { deviceStorage } from '@/platform/deviceStorage';
import { fastest } from '../budget';
import { listOf } from '../listOf';

const FRAME = 1000 / 60;
const ROUNDS = 9;

const seat = (i: number) => ({
  seatId: `${700000 + i}`,
  sectionCode: 'ORCHC',
  sectionName: 'Orchestra Center',
  rowCode: `R${Math.floor(i / 60)}`,
  rowName: `Row ${Math.floor(i / 60)}`,
  seatCode: `${i % 60}`,
  seatName: `Seat ${i % 60}`,
  seatSort: i,
  seatMapXPosition: 20 * (i % 60),
  seatMapYPosition: 20 * Math.floor(i / 60),
  available: i % 3 > 0,
  locked: false,
  lockExpireDate: null,
  skuId: '4418207',
  ticketTypes: ['4418207-ADULT', '4418207-VIP'],
});

const seatMap = () => {
  const seats = listOf(3000, seat);
  return {
    ticketTypes: { '4418207-ADULT': { status: 'complete', availableSeats: seats.map(({ seatId }) => seatId) } },
    seats: Object.fromEntries(seats.map((each) => [each.seatId, each])),
    seatSvgKeyMap: Object.fromEntries(
      seats.map((each) => [`${each.sectionCode}-${each.rowCode}-${each.seatCode}`, each.seatId]),
    ),
  };
};

const order = (i: number) => ({
  '@ConfirmationNumber': `ADZ${880000 + i}`,
  '@PurchaseDate': '2027-03-05T19:30:00',
  Total: 245.5,
  OrderItems: {
    OrderItem: listOf(3, (line) => ({
      '@ItemId': `${i}-${line}`,
      '@ProductName': 'An evening of songs from the desert',
      '@xsi.type': 'ShowOrderItem',
      StartDate: '2027-04-05T19:30:00',
      BookingDetails: {
        Terms: {
          Term: listOf(4, () => ({ '@TypeCode': 'CANCELLATION_POLICY', $: 'All sales are final. '.repeat(12) })),
        },
        Ticketing: { Tickets: { Ticket: listOf(4, (n) => ({ Barcodes: { Barcode: [`${i}${line}${n}00417`] } })) } },
      },
    })),
  },
});

/** Nothing in it has been saved before, so all of it is written out. */
const fullState = () => ({
  browse: { skuSeating: seatMap() },
  myAccount: { status: 'complete', orders: { status: 'complete', data: listOf(50, order) } },
  favoritedProducts: listOf(30, (i) => i),
});

/** The longest time for which other work had to wait while something ran. */
const longestWait = async (run: () => Promise<unknown>): Promise<number> => {
  const { port1, port2 } = new MessageChannel();
  let longest = 0;
  let last = performance.now();
  port1.onmessage = () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
    port2.postMessage(null);
  };
  port2.postMessage(null);
  await run();
  await new Promise((resolve) => setTimeout(resolve));
  port1.close();
  return longest;
};

/** For how many frames a save of a full state keeps the thread, seat map, orders and all. */
const framesLostToSave = async (): Promise<number> => {
  const engine = expiryDecorator(
    hybridStorageEngine('bench', persistence, {}, deviceStorage, sealedStorage(deviceStorage)),
    persistence,
  );

  const waits: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const state = fullState();
    waits.push(await longestWait(() => engine.save(state)));
  }
  return fastest(waits) / FRAME;
};

void framesLostToSave().then((frames) => Object.assign(globalThis, { framesLost: frames }));
