/** What shoppers write. The first text of each kind is long enough to be folded. */
interface ReviewTexts {
  /**
   * Praise, with the long text in front, so a new short one belongs further down. The lists hold
   * from four to seven texts, and an index has to stay within the length of the list at hand.
   */
  pleased: readonly string[];
  /**
   * Lukewarm and unhappy texts, all of them short. Each kind has two or three, so they repeat
   * sooner than the praise does.
   */
  others: readonly string[];
}

/**
 * Stands in for product types without an entry in `byType`. It speaks of an evening out and names
 * neither a show nor a room, so that it can serve several types, restaurants among them.
 */
const evening: ReviewTexts = {
  pleased: [
    'We came for one drink and stayed until they put the chairs on the tables. The music was loud enough to dance to and quiet enough to talk, which nobody else in this city seems to manage. The people at the door were friendly, the card reader worked, and the taxi home stood right outside. We will be back on a weekday, when there is more room.',
    'A good evening, and we would come again.',
    'Friendly people and a fair price.',
    'Loud, full and exactly what we wanted.',
  ],
  others: ['It was fine, no more.', 'We waited for an hour and left.'],
};

/**
 * The keys are product types as the listings spell them, in capitals; "show" would not be found
 * and would get the evening texts. All products of a type share its lists, so a text should not
 * name one product or tell of something that only one of them has.
 */
const byType: Readonly<Record<string, ReviewTexts>> = {
  SHOW: {
    pleased: [
      'We had planned to see something else that evening and are glad it was sold out. The show starts quietly, almost too quietly, and then never lets go of you. The music is live, the sets change in front of your eyes, and our seats in the third row were close enough to see every face. Take a sweater: the air conditioning means it.',
      'Our third visit, and the show still finds something new to do. The second half is better than the first, the singer in red is better than both, and nobody around us looked at a phone for ninety minutes. From our seats on the side we missed a little of the left corner of the stage, which is worth knowing when you book.',
      'A wonderful show from the first minute to the last.',
      'Great seats, great sound, friendly people at the door.',
      'Booked in the afternoon, sat there in the evening. Easy.',
      'Our children talked about it all the way home.',
      'Funny, fast and over too soon.',
    ],
    others: [
      'The show was good, the queue before it was not.',
      'Comfortable seats, but the drinks cost more than they should.',
      'Not for us. The people next to us loved it.',
    ],
  },
  HOTEL: {
    pleased: [
      'The location could not be better: out of the door, across the bridge, and you are in the middle of everything. The room was larger than in the pictures, quiet even on the weekend, and somebody had thought about where the sockets should be. Breakfast is busy after nine, so go early or bring patience.',
      'Clean room, kind staff, a bed to sleep in until noon.',
      'Great location, ten minutes on foot from the theatre.',
      'The pool alone is worth the stay.',
      'Good value on a weekday.',
    ],
    others: [
      'Our room looked at a wall. They changed it without a question.',
      'Check-in took a while. Everything after it was fine.',
      'Twice the price on a Friday, and not twice as good.',
    ],
  },
  TOUR: {
    pleased: [
      'They picked us up on the minute, the guide knew every bend of the road and more stories than fit into one day, and there was cold water whenever one thought of it. The stop at the rim is long enough to walk to the second lookout, which most people miss. Bring a hat and a jacket: you will want both.',
      'The guide made the day.',
      'Picked up on time, back before dinner.',
      'We would book it again tomorrow.',
    ],
    others: ['The bus had seen better years, the view had not.', 'A long day, with too many stops to buy things.'],
  },
  ATTRACTION: {
    pleased: [
      'We went up just before sunset and came down in the dark, which gives you both cities for one ticket. The cabins are roomy, the staff keep the queue moving, and the ticket on the phone worked at the first gate. Weekday evenings are the time to go; on Saturday we would have waited an hour.',
      'Worth it for the view alone.',
      'Short, loud and great fun.',
      'Go early, then there is no queue.',
    ],
    others: ['As described, no more and no less.', 'Nice, but over after twenty minutes.'],
  },
};

/**
 * "TOUR" gets its own texts, while "CLUB" and "RESTAURANT" have none and get `evening`. A new type
 * therefore works without an entry here. The result is the shared record itself and not a copy, so
 * callers must leave it unchanged.
 */
export const reviewTextsFor = (productType: string): ReviewTexts => byType[productType] ?? evening;

/**
 * Titles by whole ratings from 5 down to 1. An average such as 4.4 finds no list, so it has to be
 * rounded before it is used as a key. Ratings 2 and 1 have a single title each, which all their
 * reviews must share. Going through the keys yields 1 first, because JavaScript sorts whole-number
 * keys whatever order they are written in.
 */
export const reviewTitles: Readonly<Record<number, readonly string[]>> = {
  5: ['Do not miss it', 'The best part of our trip', 'Wonderful'],
  4: ['Very good', 'Recommended', 'A fine time'],
  3: ['All right', 'Good with small faults'],
  2: ['Expected more'],
  1: ['Not again'],
};

/**
 * Eleven people, a number that shares no factor with the length of any text list above. If one
 * running index picks both the person and the text, a list of four texts brings back the same pair
 * only after 44 reviews; with twelve people it would be after 12. A home may be a city with its
 * state or a city alone, so there is not always a comma to split at.
 */
export const reviewers: readonly { nickname: string; home: string }[] = [
  { nickname: 'rowan_t', home: 'Portland, OR' },
  { nickname: 'MarisolK', home: 'Tucson, AZ' },
  { nickname: 'deskjockey', home: 'Leeds' },
  { nickname: 'Ada in 12B', home: 'Boise, ID' },
  { nickname: 'theodoreX', home: 'Toronto' },
  { nickname: 'June', home: 'Fresno, CA' },
  { nickname: 'papa_of_four', home: 'Salt Lake City, UT' },
  { nickname: 'Ines R.', home: 'Lisbon' },
  { nickname: 'quietcorner', home: 'Denver, CO' },
  { nickname: 'Sam', home: 'Reno, NV' },
  { nickname: 'kaz', home: 'Osaka' },
];

/** What reviewers are asked beside the main rating, in the service's order. */
export const secondaryRatings: Readonly<Record<string, readonly string[]>> = {
  ATTRACTION: ['CustomerService', 'AccuracyOfDescription'],
  CLUB: ['Music', 'EntryConvenience', 'Ambiance'],
  TOUR: ['TimelinessOfPickup', 'GuideQuality', 'TourVehicleQuality'],
  SHOW: ['ViewOfStage', 'TheaterQuality', 'SpecialEffects', 'SoundQuality'],
  HOTEL: ['RoomQuality', 'HotelLocation', 'OverallAmenities', 'Casino', 'Pool'],
};
