import { DEMO_MINUTE, DEMO_WEEKDAY } from '@corvanta/shared/src/gyms/demoClock';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { Gym, GymClass, GymContext, GymTables } from '../world/GymWorld';
import { gymContextId } from '../world/gymContextId';
import { DEMO_ACCOUNT } from './demoAccount.table';
import { faceOf } from './demoFaces';
import type { DemoGym } from './DemoGym';
import { DEMO_GYMS } from './demoGyms';
import { PEOPLE } from './people.table';
import { buildSchedule } from './week/buildSchedule';

const toGym = ({ profile, members }: DemoGym): Gym => ({
  ...profile,
  floor: {
    capacity: profile.capacity,
    current: profile.current,
    people: members.map(({ person }) => PEOPLE[person]),
  },
});

/** By gym. */
export const DEMO_WEEKS = new Map(
  DEMO_GYMS.map(({ profile, weekdays, saturday, sunday, programs }) => [
    profile.id,
    buildSchedule(weekdays, saturday, sunday, programs),
  ]),
);

const todaysClasses = ({ profile }: DemoGym): GymClass[] => {
  const { week = [], booked, checkedIn } = DEMO_WEEKS.get(profile.id) ?? {};
  return (week[DEMO_WEEKDAY] ?? []).map(
    ({ id, name, start, durationMin, coach, room, capacity, waitlist }) => {
      const counts = { capacity, waitlist, booked: booked?.get(id), checkedIn: checkedIn?.get(id) };
      return {
        id,
        gymId: profile.id,
        title: name,
        startMinutes: start,
        durationMin,
        coach: PEOPLE[coach],
        room,
        ...filled(counts),
        ...(start + durationMin <= DEMO_MINUTE && { done: true }),
      };
    },
  );
};

/** Without the fields that have no value. */
const filled = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as {
    [Name in keyof Fields]?: NonNullable<Fields[Name]>;
  };

export const DEMO_PERSONAL_ID = 'demo-personal';

const DEMO_CONTEXTS: readonly GymContext[] = [
  {
    kind: 'personal',
    id: DEMO_PERSONAL_ID,
    name: DEMO_ACCOUNT.name,
    subtitle: DEMO_ACCOUNT.label,
    picture: faceOf(DEMO_ACCOUNT.name),
  },
  ...DEMO_ACCOUNT.staffOf.flatMap(({ gymId, role }): GymContext[] => {
    const gym = DEMO_GYMS.find(({ profile }) => profile.id === gymId)?.profile;
    if (!gym) return [];
    return [{ kind: 'gym', id: gymContextId(gymId), gymId, name: gym.name, role }];
  }),
];

/** The world of the demo, in which it is always the same Wednesday evening. */
export const DEMO_TABLES: GymTables = {
  gyms: DEMO_GYMS.map(toGym),
  doors: DEMO_GYMS.flatMap(({ profile, doors }) => doors.map((door) => ({ ...door, gymId: profile.id }))),
  classes: DEMO_GYMS.flatMap(todaysClasses),
  business: DEMO_GYMS.map(({ profile, business }) => ({ ...business, gymId: profile.id })),
  wods: DEMO_GYMS.flatMap(({ profile, wod }) => (wod ? [{ ...wod, gymId: profile.id }] : [])),
  matEntries: DEMO_GYMS.flatMap(({ profile, mat = [] }) =>
    mat.map(({ person, belt, stripes, hours }) => ({
      id: `${profile.id}-mat-${person}`,
      gymId: profile.id,
      athlete: PEOPLE[person],
      belt,
      stripes,
      matHoursThisMonth: hours,
    })),
  ),
  contexts: DEMO_CONTEXTS,
};

export const LIFTS = DEMO_GYMS.flatMap(({ profile, lifts = [] }) =>
  lifts.map(({ person, ...lift }) => ({ ...lift, gymId: profile.id, athlete: PEOPLE[person] })),
);

export const HIGH_FIVES = [{ liftId: 'iron-lift-3', from: [PEOPLE.dana, PEOPLE.jamal, PEOPLE.ivy] }];

export const FRIENDS_GOING = {
  classId: 'iron-club-d2',
  friends: [PEOPLE.jamal, PEOPLE.ivy, PEOPLE.finn],
};

export const SQUAD_CHALLENGE = {
  gymId: 'iron',
  name: 'October pull-ups',
  done: 7840,
  goal: 10_000,
  people: [PEOPLE.jamal, PEOPLE.amara, PEOPLE.robin, PEOPLE.ivy, PEOPLE.finn, PEOPLE.olga, PEOPLE.kira],
  endsIn: phrase('10 days left'),
};

export const DEMO_STRIPE_PROGRESS = {
  gymId: 'apex',
  done: 3,
  steps: 4,
  next: phrase('Confirm the bank account'),
};
