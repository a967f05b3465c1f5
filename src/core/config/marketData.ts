/*
 * Names of the city's market that searches are filtered by. They must equal the service's texts letter by letter: a
 * changed name finds nothing.
 */

/** Properties with restaurants. */
export const venues = [
  'The Solana',
  'Twin Palms Towers',
  'Terrace Gardens Resort',
  'The Arch',
  'Corona Beach Club Hotel',
  'The Sail',
  'The Grand Alameda',
  'The Marlow',
  'Casa Adobe',
  'Palace of the Four Winds',
  'Copper Hill Lodge',
  'Starlite Motor Hotel',
  'Agave House',
  'Amber Court',
  'Arcade Nine',
  'Aurelia Tower',
  'Bellweather Inn',
  'Blue Heron Landing',
  'Cactus Wren Lodge',
  'Calico Yard',
  'Cinder Peak Resort',
  'Clocktower Square',
  'Coyote Wells',
  'Crescent Pier',
  'Dry Creek Station',
  'Dune Palace',
  'East Gate Market',
  'Fernando Plaza',
  'Fiddler Hall',
  'Fig Tree Court',
  'Foundry Row',
  'Garnet House',
  'Gaslight Corner',
  'Gilded Lantern',
  'Halcyon Suites',
  'High Mesa Resort',
  'Hotel Paloma',
  'Indigo Terrace',
  'Ironwood',
  'Juniper Street Hotel',
  'La Golondrina',
  // The service writes this one with a blank at its end.
  'Lantern Wharf ',
  'Little Harbor',
  'Magnolia Exchange',
  'Mercado Norte',
  'Mallow Springs Inn',
  'Night Market Hall',
  'Ocotillo Grand',
  'Old Mint House',
  'Opal Towers',
  'Painted Rock Lodge',
  'Pepper Tree Plaza',
  'Pioneer Depot',
  'Quarry Lake Resort',
  'Red Door Arcade',
  'Saffron House',
  'Sagebrush Inn',
  'Silver Spur Hotel',
  'Sundial Court',
  'The Observatory',
  'The Paper Mill',
  'Tinker Alley',
  'Vista Larga',
  'White Sands Club',
  'Yucca Flats Hotel',
] as const;

/** Where restaurants are. `value` is the service's text, `label` the one to show. */
export const restaurantAreas = [
  { label: 'Old Town', value: 'Old Town' },
  { label: 'Lakeside', value: 'Lakeside' },
  { label: 'Market District', value: 'Market District' },
  { label: 'Canyon Road', value: 'Canyon Rd' },
] as const;

/** Where hotels are. */
export const hotelAreas = [
  { id: 'strip', label: 'On The Strip' },
  { id: 'offStrip', label: 'Off Strip' },
  { id: 'oldTown', label: 'Old Town' },
  { id: 'lakeside', label: 'Lakeside' },
  { id: 'canyonRd', label: 'Canyon Rd' },
  { id: 'airport', label: 'Airport' },
  { id: 'conventionCenter', label: 'Convention Center' },
  { id: 'northHills', label: 'North Hills' },
  { id: 'southValley', label: 'South Valley' },
] as const;

/** Outside companies whose hotels are sold. A provider belongs to one when its name contains the `code`. */
export const hotelOperators = [
  { id: 'solvane', label: 'Solvane', code: 'solv' },
  { id: 'quillon', label: 'Quillon', code: 'quil' },
] as const;

/** Where tours go. `value` is the id of the service's category. */
export const tourAreas = [
  { label: 'Canyon Rim', value: 878 },
  { label: 'Stone Arch Park', value: 879 },
  { label: 'Green River', value: 880 },
  { label: 'Copper Dam', value: 881 },
  { label: 'Other', value: 882 },
  { label: 'Mirror Lake', value: 883 },
  { label: 'Old Mining Towns', value: 884 },
  { label: 'City and Surroundings', value: 885 },
] as const;

/** An outside producer whose shows have a category of their own. */
export const showProducer = { label: 'Circus Incandia', value: 1022 } as const;
