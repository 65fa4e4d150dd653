import { expect, test } from 'vitest';
import { createChance } from '../../../testing/chance.ts';
import { completeSets, reopenSets } from '../sets/completeSets.ts';
import { addSet, enterMeasurement, removeSet } from '../sets/editSets.ts';
import { findBasis } from './findBasis.ts';
import { joinWorkouts } from './joinWorkouts.ts';
import { finishLog, startLog } from '../log/logTimer.ts';
import { valuesOf } from '../testing/setOf.ts';
import type { Workout } from '../Workout.ts';
import { changeEntry, nameSets, takeUpEntries } from '../workoutEntries.ts';

const START = Date.parse('2026-03-01T10:00:00Z');
const MINUTE = 60_000;

const plannedSet = () => ({
  setMeasurements: [
    { measurementCode: 'REPS', measurementPlaceholder: 10 },
    { measurementCode: 'WEIGHT', measurementPlaceholder: 50 },
  ],
});

const begun: Workout = startLog(
  {
    workoutId: 'log',
    workoutType: 'Log',
    workoutTitle: 'Legs',
    workoutData: takeUpEntries(
      ['SQUAT', 'LUNGE'].map((exerciseCode, exerciseOrder) => ({
        exerciseCode,
        exerciseOrder,
        exerciseData: [plannedSet(), plannedSet(), plannedSet()],
      })),
    ),
  },
  START,
);
const SQUAT = begun.workoutData?.[0]?.entryKey ?? '';
const LUNGE = begun.workoutData?.[1]?.entryKey ?? '';

type Change = (workout: Workout) => Workout;

const inEntry =
  (key: string, change: Parameters<typeof changeEntry>[2]): Change =>
  (workout) => ({ ...workout, workoutData: changeEntry(workout.workoutData ?? [], key, change) });
const tick = (key: string, upTo: number, values?: Record<string, number>) =>
  inEntry(key, (entry) => completeSets(entry, { upTo, values }));
const untick = (key: string, from: number) => inEntry(key, (entry) => reopenSets(entry, from));
const type = (key: string, set: number, code: string, value: number | null) =>
  inEntry(key, (entry) => enterMeasurement(entry, set, code, value));
const remove = (key: string, set: number) => inEntry(key, (entry) => removeSet(entry, set));
let created = 0;
const add = (key: string) =>
  inEntry(key, (entry) => {
    const longer = addSet(entry);
    return { ...longer, exerciseData: nameSets(longer.exerciseData ?? [], () => `new-${(created += 1)}`) };
  });
const drop =
  (key: string): Change =>
  (workout) => ({
    ...workout,
    workoutData: (workout.workoutData ?? []).filter(({ entryKey }) => entryKey !== key),
  });
const swap = (key: string, exerciseCode: string) => inEntry(key, (entry) => ({ ...entry, exerciseCode }));
const finish =
  (minutes: number): Change =>
  (workout) =>
    finishLog(workout, START + minutes * MINUTE);

/** Changes made one after another, by a device whose clock says so. */
const after = (workout: Workout, minutes: number, ...changes: Change[]): Workout => ({
  ...changes.reduce((current, change) => change(current), workout),
  updatedAt: new Date(START + minutes * MINUTE).toISOString(),
});

/** Such as "SQUAT 10 8 - · LUNGE - - -": the repetitions of ticked sets, and "(8)" for what was only typed. */
const tell = ({ workoutData = [], workoutLogEndedAt }: Workout) =>
  workoutData
    .map(({ exerciseCode, exerciseData = [] }) =>
      [
        exerciseCode,
        ...exerciseData.map((set) => {
          const reps = valuesOf(set).REPS;
          if (set.setCompleted) return reps;
          return typeof reps === 'number' ? `(${reps})` : '-';
        }),
      ].join(' '),
    )
    .concat(workoutLogEndedAt ? `ended ${(Date.parse(workoutLogEndedAt) - START) / MINUTE}` : [])
    .join(' · ');

interface Case {
  name: string;
  before?: Change[];
  phone: Change[];
  tablet: Change[];
  joined: string;
}

const cases: Case[] = [
  {
    name: 'ticks on both',
    phone: [tick(SQUAT, 1), tick(SQUAT, 2, { REPS: 8 })],
    tablet: [tick(LUNGE, 1)],
    joined: 'SQUAT 10 8 - · LUNGE 10 - -',
  },
  {
    name: 'a set that was un-ticked on purpose',
    before: [tick(SQUAT, 2)],
    phone: [untick(SQUAT, 2)],
    tablet: [tick(LUNGE, 1)],
    joined: 'SQUAT 10 - - · LUNGE 10 - -',
  },
  {
    name: 'two values of one set',
    phone: [type(SQUAT, 1, 'REPS', 7)],
    tablet: [type(SQUAT, 1, 'WEIGHT', 60)],
    joined: 'SQUAT (7) - - · LUNGE - - -',
  },
  {
    name: 'the same value, of which the later counts',
    phone: [type(SQUAT, 1, 'REPS', 7)],
    tablet: [type(SQUAT, 1, 'REPS', 9)],
    joined: 'SQUAT (9) - - · LUNGE - - -',
  },
  {
    name: 'a typed value and a tick, which takes the plan over',
    phone: [type(SQUAT, 1, 'REPS', 7)],
    tablet: [tick(SQUAT, 2)],
    joined: 'SQUAT 7 10 - · LUNGE - - -',
  },
  {
    name: 'a typed value and an un-tick, which takes the plan back',
    before: [tick(SQUAT, 1)],
    phone: [type(SQUAT, 1, 'REPS', 7)],
    tablet: [untick(SQUAT, 1)],
    joined: 'SQUAT (7) - - · LUNGE - - -',
  },
  {
    name: 'a value that was emptied on purpose',
    before: [type(SQUAT, 1, 'REPS', 7)],
    phone: [type(SQUAT, 1, 'REPS', null)],
    tablet: [tick(LUNGE, 1)],
    joined: 'SQUAT - - - · LUNGE 10 - -',
  },
  {
    name: 'another set on each',
    phone: [add(SQUAT), tick(SQUAT, 4, { REPS: 4 })],
    tablet: [add(SQUAT), type(SQUAT, 4, 'REPS', 5)],
    joined: 'SQUAT 10 10 10 (5) 4 · LUNGE - - -',
  },
  {
    name: 'a removed set, and ticks of those around it',
    phone: [remove(SQUAT, 2)],
    tablet: [tick(SQUAT, 1), type(SQUAT, 3, 'REPS', 3)],
    joined: 'SQUAT 10 (3) · LUNGE - - -',
  },
  {
    name: 'a removed set that was logged meanwhile',
    phone: [remove(SQUAT, 1), drop(LUNGE)],
    tablet: [tick(SQUAT, 1, { REPS: 6 }), tick(LUNGE, 1)],
    joined: 'SQUAT 6 - - · LUNGE 10 - -',
  },
  { name: 'a removed exercise', phone: [drop(LUNGE)], tablet: [tick(SQUAT, 1)], joined: 'SQUAT 10 - -' },
  {
    name: 'an exercise that was swapped while its sets were ticked',
    phone: [swap(SQUAT, 'LEG_PRESS')],
    tablet: [tick(SQUAT, 1)],
    joined: 'SQUAT 10 - - · LEG_PRESS - - - · LUNGE - - -',
  },
  {
    name: 'a finished workout, and ticks without signal',
    phone: [tick(SQUAT, 2), finish(20)],
    tablet: [tick(LUNGE, 1)],
    joined: 'SQUAT 10 10 - · LUNGE 10 - - · ended 20',
  },
  {
    name: 'a finished workout that is finished once more without its sets',
    phone: [tick(SQUAT, 2), finish(20)],
    tablet: [finish(45)],
    joined: 'SQUAT 10 10 - · LUNGE - - - · ended 20',
  },
  {
    name: 'a finished workout that was edited since',
    before: [tick(SQUAT, 2), finish(20)],
    phone: [untick(SQUAT, 2)],
    tablet: [type(SQUAT, 1, 'REPS', 12)],
    joined: 'SQUAT 12 - - · LUNGE - - - · ended 20',
  },
];

test.each(cases)('what two devices did is joined, whichever comes first: $name', (one) => {
  const before = after(begun, 1, ...(one.before ?? []));
  const [phone, tablet] = [after(before, 30, ...one.phone), after(before, 50, ...one.tablet)];
  const joined = joinWorkouts(before, phone, tablet);
  expect(tell(joined)).toBe(one.joined);
  expect(joinWorkouts(before, tablet, phone)).toEqual(joined);
  // A lost answer makes a device send its copy again.
  expect(joinWorkouts(before, joined, tablet)).toEqual(joined);
  expect(joined.workoutData?.map(({ exerciseOrder }) => exerciseOrder)).toEqual(
    joined.workoutData?.map((_entry, index) => index),
  );
});

test.each([
  { name: 'the later one counts', ofPhone: [], values: [62, 10] },
  { name: 'a finished workout counts before it', ofPhone: [finish(40)], values: [61, 9] },
])('of a set that both have done, no values are mixed: $name', ({ ofPhone, values }) => {
  const phone = after(begun, 30, tick(SQUAT, 1, { WEIGHT: 61, REPS: 9 }), ...ofPhone);
  const tablet = after(begun, 50, tick(SQUAT, 1, { WEIGHT: 62 }));
  for (const joined of [joinWorkouts(begun, phone, tablet), joinWorkouts(begun, tablet, phone)]) {
    const { WEIGHT, REPS } = valuesOf(joined.workoutData?.[0]?.exerciseData?.[0]);
    expect([WEIGHT, REPS]).toEqual(values);
  }
});

test('without a version that both know, everything that was logged stays', () => {
  const phone = after(begun, 30, tick(SQUAT, 1), drop(LUNGE));
  const tablet = after(begun, 50, tick(SQUAT, 2, { REPS: 5 }), untick(SQUAT, 1));
  expect(tell(joinWorkouts(null, phone, tablet))).toBe('SQUAT 10 (5) - · LUNGE - - -');
  expect(tell(joinWorkouts(null, after(phone, 60, finish(60)), after(tablet, 70, tick(LUNGE, 1))))).toBe(
    'SQUAT 10 (5) - · LUNGE 10 - - · ended 60',
  );
});

test('a workout that was begun on both before they heard of each other counts from the earlier start', () => {
  const idle = { ...begun, workoutLogStartedAt: null, workoutLogTimerStartedAt: null, workoutLogDuration: 0 };
  const [phone, tablet] = [startLog(idle, START), startLog(idle, START + 5 * MINUTE)];
  expect(joinWorkouts(idle, phone, tablet).workoutLogTimerStartedAt).toBe(phone.workoutLogStartedAt);
});

test.each<[name: string, versions: Change[], ofTablet: Change[], joined: string]>([
  [
    'ticks without a signal',
    [tick(SQUAT, 1), tick(SQUAT, 2)],
    [tick(LUNGE, 1)],
    'SQUAT 10 10 - · LUNGE 10 - -',
  ],
  ['goes on from all of it', [tick(SQUAT, 1)], [tick(SQUAT, 2)], 'SQUAT 10 10 - · LUNGE - - -'],
  [
    'hasn’t heard of the end',
    [tick(SQUAT, 1), finish(20)],
    [tick(LUNGE, 1)],
    'SQUAT 10 - - · LUNGE 10 - - · ended 20',
  ],
])(
  'an older app, which names the newest version whatever it has of it, %s',
  (_name, changes, ofTablet, joined) => {
    const versions = changes.reduce<Workout[]>(
      (all, change, index) => [...all, after(all.at(-1) ?? begun, 10 + index, change)],
      [begun],
    );
    const newest = versions.at(-1) ?? begun;
    const sent = after(joined.startsWith('SQUAT 10 10 - · LUNGE -') ? newest : begun, 50, ...ofTablet);
    expect(tell(joinWorkouts(versions[findBasis(versions, sent)] ?? null, newest, sent))).toBe(joined);
  },
);

test('what an older app un-ticks stays un-ticked', () => {
  const versions = [begun, after(begun, 10, tick(SQUAT, 1)), after(begun, 20, tick(SQUAT, 2))];
  const sent = after(versions[2] ?? begun, 30, untick(SQUAT, 2));
  expect(findBasis(versions, sent)).toBe(2);
});

/** The server keeps every version and joins what builds on an older one; a device takes over what it has nothing against. */
test.each(Array.from({ length: 40 }, (_, index) => index + 1))(
  'two devices agree in the end, and no set is lost or comes back: seed %i',
  (seed) => {
    const chance = createChance(seed);
    const versions = [begun];
    const devices = [0, 1].map(() => ({ basis: 0, record: begun }));
    /** What each device last did to a set, in the order of all that was done. */
    const done = new Map<string, Map<number, boolean>>();
    let minutes = 1;

    const sync = (device: { basis: number; record: Workout }) => {
      const newest = versions.length - 1;
      const [before, stored] = [versions[device.basis], versions[newest]];
      if (!before || !stored) return;
      if (device.record !== before) {
        versions.push(device.basis === newest ? device.record : joinWorkouts(before, stored, device.record));
      }
      device.basis = versions.length - 1;
      device.record = versions[device.basis] ?? begun;
    };
    for (let step = 0; step < 80; step += 1) {
      const index = chance.below(2);
      const device = devices[index];
      if (!device) continue;
      if (chance.happens(0.25)) {
        sync(device);
        continue;
      }
      const key = chance.pick([SQUAT, LUNGE]);
      if (chance.happens(0.1)) device.record = add(key)(device.record);
      const sets = device.record.workoutData?.find(({ entryKey }) => entryKey === key)?.exerciseData ?? [];
      const set = chance.pick(sets);
      const isDone = !set.setCompleted;
      minutes += 1;
      device.record = after(
        device.record,
        minutes,
        inEntry(key, (entry) => ({
          ...entry,
          exerciseData:
            entry.exerciseData?.map((one) => (one === set ? { ...one, setCompleted: isDone } : one)) ?? [],
        })),
      );
      const name = `${key} ${set.setKey}`;
      done.set(name, (done.get(name) ?? new Map<number, boolean>()).set(index, isDone));
    }
    for (const device of [...devices, ...devices]) sync(device);

    const [phone, tablet] = devices.map(({ record }) => record);
    expect(tablet).toEqual(phone);
    const sets = (phone?.workoutData ?? []).flatMap(({ entryKey, exerciseData = [] }) =>
      exerciseData.map((set) => [`${entryKey} ${set.setKey}`, set.setCompleted] as const),
    );
    expect(new Set(sets.map(([name]) => name)).size).toBe(sets.length);
    const last = new Map<string, boolean | undefined>(sets);
    // Where the two left a set differently, either may count.
    const wrong = [...done].filter(
      ([name, byDevice]) => ![...byDevice.values()].includes(last.get(name) === true),
    );
    expect(wrong).toEqual([]);
  },
);
