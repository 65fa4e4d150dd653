interface GymPlace {
  name: string;
  street: string;
  number: string;
  city: string;
  state: string;
  latitude: number;
  longitude: number;
  hasPhoto?: boolean;
}

/** The gyms that the map knows, by their ids. Of the last one it has only the name. */
export const GYM_PLACES: Readonly<Record<string, GymPlace | string>> = {
  'lake-street': {
    name: 'Lake Street Gym',
    street: 'Lake Street',
    number: '12',
    city: 'Zurich',
    state: 'ZH',
    latitude: 47.3662,
    longitude: 8.5411,
    hasPhoto: true,
  },
  'quiet-room': {
    name: 'The Quiet Room',
    street: 'Mill Lane',
    number: '4',
    city: 'Zurich',
    state: 'ZH',
    latitude: 47.3745,
    longitude: 8.5301,
  },
  'iron-yard': {
    name: 'Iron Yard Gym',
    street: 'Harbour Road',
    number: '88',
    city: 'Portland',
    state: 'OR',
    latitude: 45.5231,
    longitude: -122.6765,
    hasPhoto: true,
  },
  'north-hall': {
    name: 'North Hall Fitness',
    street: 'Station Road',
    number: '21',
    city: 'Leeds',
    state: 'ENG',
    latitude: 53.7974,
    longitude: -1.5438,
  },
  'steel-garden': {
    name: 'Steel Garden',
    street: 'Rosenweg',
    number: '7',
    city: 'Berlin',
    state: 'BE',
    latitude: 52.5163,
    longitude: 13.3777,
  },
  'old-boxing-gym': 'Old Boxing Gym',
};
