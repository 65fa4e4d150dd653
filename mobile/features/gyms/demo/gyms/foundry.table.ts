import { DEMO_GYM_ADDRESSES } from '@corvanta/shared/src/gyms/demoGymAddresses.table';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { AUTO_LOCK } from '../autoLock';
import type { DemoClass, DemoGym } from '../DemoGym';

const workout = (id: string, start: number, booked: number, more: Partial<DemoClass> = {}): DemoClass => ({
  id: `foundry-${id}`,
  name: 'Workout of the day',
  start,
  durationMin: 60,
  coach: 'jess',
  room: 'The floor',
  capacity: 16,
  booked,
  ...more,
});

/** Somebody else's gym, in which the demo's owner is a guest. */
export const FOUNDRY: DemoGym = {
  profile: {
    id: 'foundry',
    ...DEMO_GYM_ADDRESSES.foundry,
    name: 'Foundry Nine',
    shortName: 'Foundry Nine',
    niche: 'crossfit',
    brandColor: '#FACC15',
    onBrandText: '#171717',
    tagline: 'Nine minutes that feel like ninety.',
    city: 'Millbrook',
    addressLine: '9 Furnace Street',
    shares: ['checkIns', 'lifts', 'workouts'],
    capacity: 32,
    current: 21,
  },
  doors: [
    {
      id: 'foundry-main',
      name: 'Roll-up door',
      distanceFt: 30,
      staffCanUnlock: true,
      autoLock: AUTO_LOCK.relock5s,
    },
    {
      id: 'foundry-side',
      name: 'Side door',
      distanceFt: 62,
      staffCanUnlock: false,
      autoLock: AUTO_LOCK.staffedHours,
    },
  ],
  programs: ['Workout of the day', 'Engine'],
  weekdays: [
    workout('six', 360, 15, { checkedIn: 14 }),
    workout('seven', 420, 12, { checkedIn: 12 }),
    workout('noon', 720, 10, { coach: 'andre', checkedIn: 9 }),
    workout('half-four', 990, 11, { coach: 'andre', checkedIn: 11 }),
    workout('half-five', 1050, 16, { waitlist: 4, checkedIn: 16 }),
    workout('half-six', 1110, 16, { waitlist: 1, checkedIn: 15 }),
    workout('engine', 1170, 9, { name: 'Engine', coach: 'andre' }),
  ],
  saturday: [workout('sat-team', 570, 16, { name: 'Team Saturday', capacity: 24 })],
  sunday: [workout('sun-open', 600, 0, { name: 'Open gym', capacity: 20 })],
  plans: [
    { id: 'foundry-unlimited', name: 'Unlimited', priceUsd: 185, per: phrase('a month'), members: 88 },
    { id: 'foundry-three', name: 'Three a week', priceUsd: 155, per: phrase('a month'), members: 37 },
    { id: 'foundry-ten', name: 'Ten classes', priceUsd: 210, per: phrase('once'), members: 14 },
  ],
  business: {
    activeMembers: 139,
    newThisMonth: 6,
    revenueUsd: 24_015,
    visits: [74, 69, 80, 0, 0, 0, 0],
  },
  team: [
    { person: 'jess', role: 'OWNER', task: 'Coaches, too' },
    { person: 'andre', role: 'COACH', task: 'Coach' },
  ],
  members: [
    { person: 'quinn', planId: 'foundry-unlimited', since: 12, visits: 17 },
    { person: 'rosa', planId: 'foundry-unlimited', since: 29, visits: 16 },
    { person: 'sam', planId: 'foundry-three', since: 6, visits: 11 },
    { person: 'tara', planId: 'foundry-three', since: 3, visits: 9 },
    { person: 'umar', planId: 'foundry-unlimited', since: 17, visits: 19 },
    { person: 'vera', planId: 'foundry-three', since: 44, visits: 12 },
    { person: 'wes', planId: 'foundry-ten', since: 2, visits: 4 },
    { person: 'zoe', planId: 'foundry-unlimited', since: 8, visits: 14 },
    { person: 'elif', planId: 'foundry-unlimited', since: 20, visits: 15 },
    { person: 'finn', planId: 'foundry-ten', since: 1, visits: 3 },
    { person: 'jamal', planId: 'foundry-unlimited', since: 25, visits: 18 },
    { person: 'amara', planId: 'foundry-three', since: 10, visits: 10 },
    { person: 'olga', planId: 'foundry-three', since: 13, visits: 11 },
    { person: 'leo', planId: 'foundry-unlimited', since: 7, visits: 13 },
    { person: 'maya', planId: 'foundry-unlimited', since: 15, visits: 14 },
    { person: 'paulo', planId: 'foundry-ten', since: 4, visits: 5 },
  ],
  lifts: [
    { id: 'foundry-lift-1', person: 'umar', lift: 'Clean and jerk', lb: 285 },
    { id: 'foundry-lift-2', person: 'rosa', lift: 'Clean and jerk', lb: 205 },
    { id: 'foundry-lift-3', person: 'quinn', lift: 'Clean and jerk', lb: 195 },
    { id: 'foundry-lift-4', person: 'zoe', lift: 'Clean and jerk', lb: 175 },
  ],
  wod: {
    id: 'foundry-wod',
    name: 'Nine',
    lines: ['9 minutes, as many rounds as you can', '9 thrusters at 95 lb', '9 pull-ups', '9 box jumps'],
  },
};
