import type { GymNiche } from '@corvanta/shared/src/gyms/gymNiches';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { GymClass, LaunchedGym, MatEntry, WorkoutOfDay } from '../../world/GymWorld';
import { PEOPLE } from '../people.table';
import { IMPORT_RESULT } from './importSources.table';
import type { PlanOption } from './planOptions.table';

interface Seed {
  niche: GymNiche | null;
  imported: boolean;
  setupPath: 'import' | 'plans';
  tiers: Readonly<Record<string, boolean>>;
  planOptions: readonly PlanOption[];
}

type SeededFields = 'business' | 'classes' | 'wod' | 'matEntries' | 'chargeItems' | 'openedLabel';
type Seeded = Pick<LaunchedGym, SeededFields> & {
  floor: { capacity: number; current: number; people: string[] };
};

const EVENING: Readonly<Record<GymNiche, readonly string[]>> = {
  strength: ['Beginners’ barbell', 'Squat night', 'Open platforms'],
  crossfit: ['Workout of the day', 'Workout of the day', 'Engine'],
  bjj: ['Fundamentals', 'Open mat', 'No-gi'],
  mma: ['Fundamentals', 'Pads and bags', 'Sparring'],
  hybrid: ['Strong and fast', 'Workout of the day', 'Mobility'],
  club: ['Express circuit', 'Evening ride', 'Stretch'],
  studio: ['Slow flow', 'Power hour', 'Unwind'],
};
const STARTS = [1050, 1125, 1200];

/** A trial gym's first evening. */
export function seedGymDemo({ niche, imported, setupPath, tiers, planOptions }: Seed, gymId: string): Seeded {
  const members = setupPath === 'import' && imported ? IMPORT_RESULT.matched : 12;
  const people = [PEOPLE.amara, PEOPLE.ben, PEOPLE.carla, PEOPLE.devin, PEOPLE.elif, PEOPLE.finn];
  const classes = EVENING[niche ?? 'strength'].map((title, index): GymClass => ({
    id: `${gymId}-class-${index}`,
    gymId,
    title,
    startMinutes: STARTS[index] ?? 0,
    durationMin: 60,
    coach: PEOPLE.robin,
    capacity: 12,
    booked: [9, 7, 4][index] ?? 0,
    checkedIn: index === 0 ? 8 : 0,
  }));
  const offered = planOptions.filter(({ id }) => tiers[id]);
  const chargeItems = offered.map(({ id, name, priceUsd }, index) => {
    // The first plan is the usual one, and takes what is left over.
    const others = Math.floor(members / (offered.length + 1));
    const count = index > 0 ? others : members - others * (offered.length - 1);
    return { id: `${gymId}-${id}`, name, members: count, amountCents: count * priceUsd * 100 };
  });
  return {
    floor: { capacity: 40, current: people.length + 3, people },
    classes,
    chargeItems,
    business: {
      gymId,
      activeMembers: members,
      newThisMonth: members,
      revenueUsd: chargeItems.reduce((sum, { amountCents }) => sum + amountCents, 0) / 100,
      visits: [0, 0, 31, 0, 0, 0, 0],
    },
    ...(niche !== 'club' && { wod: firstWorkout(gymId) }),
    matEntries: niche === 'bjj' || niche === 'mma' ? firstMatHours(gymId) : [],
    openedLabel: phrase('Opened tonight'),
  };
}

const firstWorkout = (gymId: string): WorkoutOfDay => ({
  id: `${gymId}-wod`,
  gymId,
  name: 'Opening night',
  lines: ['500 m row', '21-15-9 goblet squats and push-ups', '500 m row'],
});

const firstMatHours = (gymId: string): MatEntry[] =>
  [PEOPLE.leo, PEOPLE.tara].map((athlete, index) => ({
    id: `${gymId}-mat-${index}`,
    gymId,
    athlete,
    belt: 'white',
    stripes: 2 - index,
    matHoursThisMonth: 1.5,
  }));
