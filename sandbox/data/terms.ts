/** Small print by the service's codes for its kinds. The shopper reads it before paying and on the confirmation. */
export type Terms = Readonly<Record<string, string>>;

/**
 * For tickets that are shown on the phone, so it has no pickup codes, unlike `boxOfficeTerms`. The
 * cancellation text is the same in both and has to be changed in both. `Terms` takes any string as
 * a key, so the compiler does not notice a misspelled code. These two texts are plain, but others
 * of the same type hold tags and entities, so whatever displays terms has to cope with both.
 */
export const showTerms: Terms = {
  CANCELLATION_POLICY: 'Tickets can be changed until a day before the show.',
  REDEMPTION_INSTRUCTIONS: 'Show the ticket on your phone at the door.',
};

/** For tickets that wait at the box office. */
export const boxOfficeTerms: Terms = {
  CANCELLATION_POLICY: 'Tickets can be changed until a day before the show.',
  PICKUP_LOCATION: 'Your tickets wait at the box office, to the left of the main entrance.',
  PICKUP_INSTRUCTIONS: 'It opens an hour before the show. Have your confirmation number ready.',
  PICKUP_NAME: 'Only the person who booked can pick them up.',
  PICKUP_REQUIREMENTS: 'Bring a photo ID and the card you paid with.',
  FORFEIT_TICKETS: 'Tickets still at the box office when the lights go down are given to others.',
  CHANGE_POLICY: 'Another date costs nothing until noon of the day before.',
};

/** A promotion's terms begin with its name, as the service sends them. */
export const stayTerms = (promotion?: string): Terms => ({
  CANCELLATION_POLICY: 'Later changes cost the first night.',
  CHANGE_CANCEL_POLICY: 'Free until 6 PM two days before you arrive. After that the first night is charged.',
  CHECKIN_INSTRUCTIONS: 'Rooms are ready from 3 PM. The front desk keeps your bags if you are early.',
  CHECKIN_AGE_DISCLOSURE: 'The guest who checks in must be 21 or older.',
  ROOM_PREFERENCES_DISCLOSURE: 'Beds and views are requests. The hotel does its best and cannot promise them.',
  ...(promotion && {
    GENERAL_TERMS_1: `${promotion} <strong>One for each stay.</strong> It ends with your checkout and is not paid out in cash.`,
    ADVERTISED_RATE:
      'The rate is for two guests. <strong>Resort charges</strong> are paid at the hotel &amp; not included.',
  }),
});

/**
 * The pickup codes mean something else here than in `boxOfficeTerms`: there the guest picks up
 * tickets, here the bus picks up the guest. A heading chosen by code alone has to suit both. The
 * deadlines differ on purpose of each text: two days for free changes, the evening before for
 * names, ten minutes for being there. They are only words; the two days are not taken from a
 * product's `freeCancellationDays`, so the two have to be kept in step by hand.
 */
export const tourTerms: Terms = {
  CANCELLATION_POLICY: 'Free changes until two days before the tour.',
  PICKUP_INSTRUCTIONS: 'Wait at the main entrance. The driver has your name.',
  FULFILLMENT_LOCATION: 'The bus stops at the tour lobby of your hotel, not at the taxi stand.',
  PICKUP_REQUIREMENTS: 'Be there ten minutes early, with water, a hat and closed shoes.',
  PICKUP_NAME: 'Give the driver the name on the booking.',
  CHANGE_POLICY: 'Names can be changed until the evening before.',
  CUSTOM_RESTRICTION2: 'In high wind the tour takes another road, or you get your money back.',
};

/** For tickets that are shown at the gate. */
export const gateTerms: Terms = {
  CANCELLATION_POLICY: 'Tickets are good for the day on them &amp; cannot be refunded.',
  PRINT_AT_HOME: 'Print your ticket, or show it on your phone.',
  REDEMPTION_INSTRUCTIONS: 'Go straight to the gate. <b>You don&rsquo;t have to wait at the ticket office.</b>',
};

/** For those that are exchanged at a counter. */
export const counterTerms: Terms = {
  CHANGE_POLICY: 'Another time of the same day is free, as long as there is room.',
  PICKUP_LOCATION: 'Exchange your confirmation at the counter beside the entrance.',
  PICKUP_INSTRUCTIONS: 'Come half an hour early: everybody signs a waiver first.',
  PICKUP_REQUIREMENTS: 'Each guest needs a photo ID. Children sign with a parent.',
};
