import { showProducer, tourAreas } from '@/core/config/marketData';
import type { Category, CategoryGroup } from '../products';

/** A group's name is also the name of the filter that its categories fill. */
const groups = {
  genre: { id: 1, code: 'Genre', name: 'Genre' },
  tourAreas: { id: 2, code: 'TourAreas', name: 'Ardenza Tour Areas' },
  location: { id: 3, code: 'Location', name: 'Location' },
  transportation: { id: 4, code: 'TransportationType', name: 'Transportation Type' },
  preferences: { id: 5, code: 'PREFERENCES', name: 'Preferences' },
  attraction: { id: 6, code: 'ATTRACTION_TYPE', name: 'Attraction type' },
  vibe: { id: 7, code: 'VIBE', name: 'Vibe' },
  music: { id: 8, code: 'MUSIC', name: 'Music' },
  cuisine: { id: 9, code: 'CUISINE', name: 'Cuisine' },
  reservations: { id: 10, code: 'RESERVATIONS', name: 'Reservations' },
  prices: { id: 11, code: 'FOOD_PRICING', name: 'Food Pricing' },
} satisfies Record<string, CategoryGroup>;

type GroupName = keyof typeof groups;

/** Id, name, and the code where it is more than the name in capitals. */
const byGroup: Record<GroupName, readonly (readonly [id: number, name: string, code?: string])[]> = {
  genre: [
    [255, 'Production'],
    [257, 'Concerts'],
    [259, 'Comedy'],
    [260, 'Magic'],
    [1023, 'Musicals'],
    [256, 'Tribute'],
    [254, 'Impersonators'],
    [1025, 'Variety'],
    [265, 'Hypnosis'],
    [showProducer.value, showProducer.label],
    [263, 'Adult'],
    [1306, 'Ardenza Picks'],
  ],
  tourAreas: tourAreas.map(({ label, value }) => [value, label] as const),
  location: [
    [890, 'Starts in the city'],
    [891, 'Starts out of town'],
  ],
  transportation: [
    [901, 'Airplane'],
    [902, 'ATV'],
    [903, 'Boat'],
    [904, 'Bus'],
    [905, 'Helicopter'],
    [906, 'Horse'],
    [907, 'Limousine'],
    [908, 'Race Car'],
    [909, 'Raft'],
    [910, 'SUV'],
  ],
  preferences: [
    [1312, 'Free Parking'],
    [1313, 'Pool'],
    [1314, 'Pets allowed'],
  ],
  attraction: [
    [1050, 'Exhibit'],
    [1051, 'Museum'],
    [1054, 'Thrill Ride'],
    [1055, 'Shooting Range'],
    [1056, 'Observation Tower/Ride'],
    [1281, 'Zipline'],
    [1286, 'Pass'],
  ],
  vibe: [
    [1400, 'Lively'],
    [1401, 'Relaxed'],
  ],
  music: [
    [1410, 'House'],
    [1411, 'Hip-hop'],
    [1412, 'Latin'],
    [1413, 'Electronic'],
  ],
  cuisine: [
    [1420, 'Steak'],
    [1421, 'Japanese'],
    [1422, 'Mexican'],
    [1423, 'American'],
  ],
  reservations: [
    [1430, 'Reservations suggested'],
    [1431, 'Reservations accepted'],
  ],
  prices: [
    // The codes are misspelled in the real service, and the app looks for them so.
    [1440, 'Entrees from', 'ENREES_FROM'],
    [1441, 'Entrees to', 'ENREES_TO'],
    [1442, 'Average cost', 'AVG_COST'],
  ],
};

export const categoryGroups: readonly CategoryGroup[] = Object.values(groups);

export const categories: readonly Category[] = Object.entries(groups)
  .flatMap(([name, { id: groupId }]) => byGroup[name as GroupName].map((category) => ({ category, groupId })))
  .map(({ category: [id, name, code = name.toUpperCase().replace(/\W+/g, '_')], groupId }, index) => ({
    id,
    groupId,
    name,
    code,
    rank: index + 1,
  }));
