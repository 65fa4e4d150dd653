/*
 * Holds the example friends and the shape that a friend row expects. Name and picture are spread
 * in from the shared PEOPLE table, while the contact name, activity and counts are written here.
 */
import type { IconName } from '#/components/type/Icon';
import { PEOPLE } from '../../kit/people';

export interface MockFriend {
  /**
   * Serves as the React key and as the value kept in the followed list, so it must be unique.
   */
  id: string;
  name: string;
  uri: string;
  /** What they are called in the person's own contacts. */
  contact: string;
  mutuals: number;
  activity: string;
  activityIcon: IconName;
  isPR: boolean;
  /**
   * Leave it out for somebody without a streak, and the avatar shows none.
   */
  streak?: number;
}

export const FRIENDS: readonly MockFriend[] = [
  {
    id: 'mia',
    ...PEOPLE.mia,
    contact: 'Mia (work)',
    mutuals: 4,
    activity: 'Ran 5.2 km',
    activityIcon: 'walk-outline',
    isPR: true,
    streak: 12,
  },
  {
    id: 'tom',
    ...PEOPLE.tom,
    contact: 'Tommy',
    mutuals: 2,
    activity: 'Leg day, 48 min',
    activityIcon: 'barbell-outline',
    isPR: false,
  },
  {
    id: 'aisha',
    ...PEOPLE.aisha,
    contact: 'Aisha M.',
    mutuals: 7,
    activity: 'Squat 45 kg × 5',
    activityIcon: 'trophy-outline',
    isPR: true,
    streak: 5,
  },
  {
    id: 'noah',
    ...PEOPLE.noah,
    contact: 'Noah from the lake',
    mutuals: 1,
    activity: 'Swam 30 min',
    activityIcon: 'water-outline',
    isPR: false,
  },
  {
    id: 'priya',
    ...PEOPLE.priya,
    contact: 'Priya',
    mutuals: 3,
    activity: 'Yoga at 7 AM',
    activityIcon: 'body-outline',
    isPR: false,
    streak: 31,
  },
];
