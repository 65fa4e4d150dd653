/*
 * Plays a random training on one hub and throws when a phone loses a value, gets a foreign one or
 * ends with a different workout. Each step lets `act` do one thing on one phone, and the values
 * that appear or vanish during it are booked as that person's doing. Then every phone is checked
 * against this book, so a value that a partner's change brings or takes away is noticed. At the
 * end all come online, and their shared exercises and sets are compared too.
 */
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { type Chance, createChance } from '../../../testing/chance.ts';
import { isAlike } from '../../../utils/isAlike.ts';
import { moveEntry, settleEntries } from '../../workout/arrangeEntries.ts';
import { reopenSets } from '../../workout/sets/completeSets.ts';
import { addSet, changeSet, enterMeasurement, removeSet } from '../../workout/sets/editSets.ts';
import { replaceExercise } from '../../workout/replaceExercise.ts';
import { isKeptAlone, isSharedEntry } from '../keptAlone.ts';
import { createHub, type Hub } from './createHub.ts';
import { createPhone, exercise, type Phone, withExercise } from './phones.ts';

/**
 * The first is the host and the rest are guests; the names are also the keys of `owned`.
 */
const PEOPLE = ['mia', 'noah', 'ida'];
const EXERCISES = ['SQUAT', 'ROW', 'PRESS', 'DIP', 'CURL'];
const STEPS = 60;
const LONGEST_PAUSE_MS = 400;

interface World {
  hub: Hub;
  chance: Chance;
  phones: Phone[];
  /** Every value is typed once, so that it tells whose it is. */
  typed: number;
  story: string[];
}

/**
 * Three people train together: they type, add, swap, move and remove, lose the signal, and their apps are closed. In the
 * end all have the same exercises, and each has exactly what they typed. Everything random comes from the seed.
 */
export async function trainTogether(seed: number): Promise<void> {
  const chance = createChance(seed);
  // At least 20 ms on the way, so nothing from the hub arrives while `act` runs, and what changes
  // then is the person's doing.
  const hub = createHub(() => 20 + chance.below(180));
  const host = createPhone({ hub, name: 'mia', exercises: [exercise('SQUAT', 3), exercise('ROW', 2)] });
  host.comeOnline();
  const guests = PEOPLE.slice(1).map((name) => createPhone({ hub, name, isAdopting: true }));
  for (const guest of guests) guest.comeOnline();
  await hub.fallSilent();
  const world: World = { hub, chance, phones: [host, ...guests], typed: 1000, story: [] };
  // Starts empty, so the first exercises must hold no numbers as values, or the first check fails.
  const owned = new Map(PEOPLE.map((name) => [name, new Set<number>()]));
  try {
    for (let step = 0; step < STEPS; step += 1) {
      const at = chance.below(world.phones.length);
      const phone = world.phones[at];
      if (!phone) continue;
      const before = valuesIn(phone.getEntries());
      act(world, phone, at);
      // Read from `world.phones`, since a restart puts another phone in this place. If 1005 is
      // typed over 1001, then 1001 leaves `own` and 1005 joins it.
      const after = valuesIn(world.phones[at]?.getEntries() ?? []);
      // What the person did decides; what a partner does must change nothing of it.
      const own = owned.get(phone.name) ?? new Set();
      for (const value of before) if (!after.has(value)) own.delete(value);
      for (const value of after) if (!before.has(value)) own.add(value);
      // In the other steps no time passes, so several changes can be made before anybody hears of
      // them.
      if (chance.happens(0.7)) await hub.pass(chance.below(LONGEST_PAUSE_MS));
      for (const one of world.phones) expectValues(one, owned.get(one.name) ?? new Set());
    }
    for (const phone of world.phones) phone.comeOnline();
    await hub.fallSilent();
    for (const phone of world.phones) expectValues(phone, owned.get(phone.name) ?? new Set());
    const [first, ...others] = world.phones.map((phone) => sharedIn(phone.getEntries()));
    for (const other of others) {
      if (!isAlike(first, other)) {
        throw new Error(`Two have different workouts: ${JSON.stringify([first, other])}`);
      }
    }
  } catch (failure) {
    // The seed and the steps so far, which tell how to play the same failure again.
    const story = [`Seed ${seed}: ${(failure as Error).message}`, ...world.story].join('\n');
    throw new Error(story, { cause: failure });
  }
}

const valuesIn = (entries: readonly WorkoutDataEntry[]) =>
  new Set(
    entries.flatMap(({ exerciseData = [] }) =>
      exerciseData.flatMap(({ setMeasurements = [] }) =>
        setMeasurements.flatMap(({ measurementValue }) =>
          typeof measurementValue === 'number' ? measurementValue : [],
        ),
      ),
    ),
  );

/**
 * With 1001 and 1002 owned but 1001 and 1007 found, 1002 is lost and 1007 is foreign. Typed values
 * are unique, so 1007 can be traced to one step.
 */
function expectValues({ name, getEntries }: Phone, owned: ReadonlySet<number>) {
  const values = valuesIn(getEntries());
  const lost = [...owned].filter((value) => !values.has(value));
  const foreign = [...values].filter((value) => !owned.has(value));
  if (lost.length + foreign.length > 0) {
    throw new Error(`${name} has lost ${lost.join()} and got ${foreign.join()}`);
  }
}

/**
 * Leaves out the values, which are each person's own, but keeps the order of exercises and sets,
 * so that must agree as well.
 */
const sharedIn = (entries: readonly WorkoutDataEntry[]) =>
  entries
    .filter(isSharedEntry)
    .map(({ collabId, exerciseCode, exerciseData = [] }) => [
      collabId,
      exerciseCode,
      exerciseData.flatMap(({ collabSetId = '' }) => (isKeptAlone(collabSetId) ? [] : collabSetId)),
    ]);

function act(world: World, phone: Phone, at: number) {
  const { chance, hub } = world;
  const entries = phone.getEntries();
  const entry = entries.length > 0 ? chance.pick(entries) : undefined;
  const sets = entry?.exerciseData ?? [];
  // Drawn even when the action needs no set. Adding or moving a draw changes what a seed plays.
  const setNumber = 1 + chance.below(sets.length);
  const entryKey = entry?.entryKey ?? '';
  const action = chance.pickWeighted({
    type: 12,
    tick: 6,
    addSet: 4,
    removeSet: 3,
    addExercise: 3,
    removeExercise: 2,
    swap: 2,
    move: 2,
    loseSignal: 3,
    comeBack: 4,
    restart: 2,
  });
  // Noted before it is done, so a step that throws is the last line of the story.
  world.story.push(`${phone.name} ${action} ${entry?.exerciseCode ?? ''} ${setNumber}`);
  // Finds the entry by identity, which works because nothing replaces the list between the pick
  // and the change. Without an entry, no exercise is changed.
  const changeEntry = (change: (one: WorkoutDataEntry) => WorkoutDataEntry) =>
    phone.change((all) => all.map((one) => (one === entry ? change(one) : one)));
  switch (action) {
    case 'type': {
      const value = (world.typed += 1);
      return changeEntry((one) => enterMeasurement(one, setNumber, chance.pick(['WEIGHT', 'REPS']), value));
    }
    case 'tick':
      return changeEntry((one) =>
        sets[setNumber - 1]?.setCompleted
          ? reopenSets(one, setNumber)
          : changeSet(one, setNumber, (set) => ({ ...set, setCompleted: true })),
      );
    case 'addSet':
      return changeEntry(addSet);
    case 'removeSet':
      return changeEntry((one) => removeSet(one, setNumber));
    case 'addExercise':
      return phone.change((all) => withExercise(all, exercise(chance.pick(EXERCISES), 2)));
    case 'removeExercise':
      return phone.change((all) => settleEntries(all.filter((one) => one !== entry)));
    case 'swap':
      return changeEntry((one) =>
        replaceExercise(one, {
          exerciseCode: chance.pick(EXERCISES),
          exerciseName: 'Another',
          exerciseMeasurements: ['WEIGHT', 'REPS'],
        }),
      );
    case 'move':
      return phone.change((all) => moveEntry(all, entryKey, chance.pick(['up', 'down'])));
    case 'loseSignal':
      return phone.loseSignal();
    case 'comeBack':
      return phone.comeOnline();
    case 'restart':
      // `kill` runs before `createPhone`, so the old phone is cut off first. The new one keeps its
      // exercises and document, starts offline and has no `isAdopting`, so it won't take the
      // others' workout in place of its own.
      world.phones[at] = createPhone({ hub, name: phone.name, ...phone.kill() });
      return undefined;
  }
}
