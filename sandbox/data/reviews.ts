/** What shoppers wrote, by the kind of product. The first ones are long enough to be folded. */
export const reviewTexts: Record<string, readonly string[]> = {
  SHOW: [
    'We had planned to see something else that evening and are glad it was sold out. The show starts quietly, almost too quietly, and then never lets go of you. The music is live, the sets change in front of your eyes, and our seats in the third row were close enough to see every face. Take a sweater: the air conditioning means it.',
    'Our third visit, and the show still finds something new to do. The second half is better than the first, the singer in red is better than both, and nobody around us looked at a phone for ninety minutes. From our seats on the side we missed a little of the left corner of the stage, which is worth knowing when you book.',
    'A wonderful show from the first minute to the last.',
    'Great seats, great sound, friendly people at the door.',
    'The show was good, the queue before it was not.',
    'Booked in the afternoon, sat there in the evening. Easy.',
    'Our children talked about it all the way home.',
    'Funny, fast and over too soon.',
    'Comfortable seats, but the drinks cost more than they should.',
    'Not for us. The people next to us loved it.',
  ],
  HOTEL: [
    'The location could not be better: out of the door, across the bridge, and you are in the middle of everything. The room was larger than in the pictures, quiet even on the weekend, and somebody had thought about where the sockets should be. Breakfast is busy after nine, so go early or bring patience.',
    'Clean room, kind staff, a bed to sleep in until noon.',
    'Great location, ten minutes on foot from the theatre.',
    'Our room looked at a wall. They changed it without a question.',
    'The pool alone is worth the stay.',
    'Check-in took a while. Everything after it was fine.',
    'Good value on a weekday, twice the price on a Friday.',
  ],
  TOUR: [
    'They picked us up on the minute, the guide knew every bend of the road and more stories than fit into one day, and there was cold water whenever one thought of it. The stop at the rim is long enough to walk to the second lookout, which most people miss. Bring a hat and a jacket: you will want both.',
    'The guide made the day.',
    'Picked up on time, back before dinner.',
    'The bus had seen better years, the view had not.',
    'We would book it again tomorrow.',
    'A long day, and worth each hour of it.',
  ],
  ATTRACTION: [
    'We went up just before sunset and came down in the dark, which gives you both cities for one ticket. The cabins are roomy, the staff keep the queue moving, and the ticket on the phone worked at the first gate. Weekday evenings are the time to go; on Saturday we would have waited an hour.',
    'Worth it for the view alone.',
    'Short, loud and great fun.',
    'As described, no more and no less.',
    'Go early, then there is no queue.',
    'Nice, but over after twenty minutes.',
  ],
  OTHER: [
    'A good evening, and we would come again.',
    'Friendly people and a fair price.',
    'Loud, full and exactly what we wanted.',
    'It was fine.',
  ],
};

export const reviewTitles: Record<number, readonly string[]> = {
  5: ['Do not miss it', 'The best evening of our trip', 'Wonderful'],
  4: ['Very good', 'Recommended', 'A fine time'],
  3: ['All right', 'Good with small faults'],
  2: ['Expected more'],
  1: ['Not again'],
};

export const reviewers: readonly (readonly [nickname: string, home: string])[] = [
  ['rowan_t', 'Portland, OR'],
  ['MarisolK', 'Tucson, AZ'],
  ['deskjockey', 'Leeds'],
  ['Ada in 12B', 'Boise, ID'],
  ['theodoreX', 'Toronto'],
  ['June', 'Fresno, CA'],
  ['papa_of_four', 'Salt Lake City, UT'],
  ['Ines R.', 'Lisbon'],
  ['quietcorner', 'Denver, CO'],
  ['Sam', 'Reno, NV'],
  ['kaz', 'Osaka'],
];
