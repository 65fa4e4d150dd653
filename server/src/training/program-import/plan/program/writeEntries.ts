/*
 * Turns the exercises of one day into the shape in which the program stores them. Groups are named
 * and exercise names counted over the whole day first, since both have to be told apart within it.
 * Then the entries are sorted, and each gets its name, its sets written out one by one and its
 * place. The set of used names is shared by all entries of the call, so the result for one depends
 * on those before it.
 */
import type {
  ImportedEntry,
  ImportedMeasurement,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled } from '../../names/findCalled.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { dropTotal } from '../../work/dropTotal.ts';
import { joinNotes, withoutPieces } from '../../work/entries.ts';
import { type SaidSet, tellParts } from '../../work/tellParts.ts';
import { withTopSetShares } from '../../work/topSets.ts';
import { type Entry, type Group, isAimed, mergeSets, mergeTargets, restBehind } from '../Entry.ts';

/** The exercises of a day as the program has them. */
export function writeEntries(entries: readonly Entry[], isSpanish: boolean): ImportedEntry[] {
  // Groups are named in the order of the entries as given, before inOrder moves any, so "(2)" and
  // "Superset B" follow that order.
  const groups = nameGroups(entries, isSpanish);
  const names = new Map<string, number>();
  for (const { exerciseName } of entries)
    names.set(exerciseName.toLowerCase(), (names.get(exerciseName.toLowerCase()) ?? 0) + 1);
  const used = new Set<string>();
  return inOrder(entries).map((entry, index, all): ImportedEntry => {
    const { group } = entry;
    // Groups are compared as objects and not by name, so two circuits with the same name each have
    // their own last exercise. It needs the sorted list, as the rests behind a group hang on it.
    const isLast = all[index + 1]?.group !== group;
    const name = nameOnce(entry, names, used, isSpanish);
    const { isWeightPerSide, exerciseTempo, trainingMaxKg, writtenAs } = entry;
    const exerciseData = toImportedSets(expandSets(entry, isLast));
    const written = {
      exerciseCode: null,
      exerciseName: name,
      trainingMaxKg: trainingMaxKg ?? null,
      writtenAs: writtenAs ?? null,
      isWeightPerSide: isWeightPerSide ?? null,
      exerciseNotes: joinNotes(...withoutPieces(entry.notes)),
      exerciseTempo: exerciseTempo ?? null,
      alternateExerciseNames: entry.alternateExerciseNames ?? null,
      choiceOptions: entry.choiceOptions ?? null,
      // The same choice of all weeks is one list.
      ...(entry.choiceOptions && {
        choiceGroupId: entry.choiceOptions.map((option) => option.name.toLowerCase()).join(' / '),
        choiceSlotNumber: 1,
      }),
      exerciseData,
    };
    // What it returns isn't used: it works on the object itself, and so has to come before
    // tellParts reads it.
    dropTotal(written);
    const told = withTopSetShares(tellParts(written), isSpanish);
    // Without a group, or in one that is done one by one, there is no name, and the three group
    // fields are left out.
    const called = group && groups.get(group);
    return {
      ...told,
      measurementTemplate: (told.exerciseData?.[0]?.setMeasurements ?? []).map((one) => ({
        ...one,
        measurementValue: null,
      })),
      ...(called && {
        exerciseGroupId: called.toLowerCase(),
        exerciseGroupName: called,
        exerciseGroupType: group.type,
      }),
      exerciseOrder: index + 1,
    };
  });
}

/** Below all exercises "Warm-up: 5 min bike" is still done before them. */
const inOrder = (entries: readonly Entry[]): Entry[] => {
  const placeOf = ({ group, sets }: Entry) =>
    group?.type === 'WARMUP' || (sets.length === 1 && sets[0]?.type === 'warmup')
      ? 0
      : group?.type === 'COOLDOWN'
        ? 2
        : 1;
  // The sort is stable: within warm-ups, main work and cool-downs the exercises keep their order.
  return entries.toSorted((one, other) => placeOf(one) - placeOf(other));
};

/**
 * Sets told further on stand as they are, unless they are to be done as the first one. Then they
 * take over its weight, but not its other targets such as the repetitions.
 */
function listFurther({ sets: [first], further }: Entry): readonly WrittenSet[] {
  if (!first || !further?.isAsFirst) return further?.sets ?? [];
  const weight = Object.entries(first.target).filter(([key]) => key.startsWith('WEIGHT'));
  return mergeSets([{ target: Object.fromEntries(weight) }], further.sets, true);
}

/** All sets of an exercise: of a circuit one for each round, with its rests. */
function expandSets(entry: Entry, isLast: boolean): WrittenSet[] {
  const { group } = entry;
  // The list of sets is a new one, so sets can be replaced below without changing the list of the
  // entry.
  const own = { ...entry, sets: group ? inRounds(entry, group) : [...entry.sets, ...listFurther(entry)] };
  // An exercise without any sets still gets an empty one, which can hold a rest.
  if (own.sets.length === 0) own.sets = [{ target: {} }];
  if (group?.pause && isLast) restBehind(own, group.pause);
  if (group?.between) restBehind(own, group.between);
  const last = own.sets.at(-1);
  // This rest goes on the very last set of the group, or of each exercise where they are done one
  // by one. It is merged after the other rests, and before the warm-up sets are moved to the
  // front.
  if (group?.behind && (isLast || group.isOneByOne) && last)
    own.sets[own.sets.length - 1] = { ...last, target: mergeTargets(last.target, { REST: group.behind }) };
  const isWarmUp = ({ type }: WrittenSet) => type === 'warmup';
  return [...own.sets.filter(isWarmUp), ...own.sets.filter((set) => !isWarmUp(set))];
}

/**
 * Sets of one exercise in a circuit. Without aims of its own it takes those of the group: aims of
 * 21, 15 and 9 give three sets, whatever the rounds say. Several counted sets stay as they are.
 * Otherwise the first set is repeated for each round, with the group's single aim merged in if the
 * exercise has none: 4 rounds give 4 sets.
 */
function inRounds({ sets, isCounted }: Entry, { rounds, aims }: Group): WrittenSet[] {
  const [set = { target: {} }] = sets;
  const isOpen = !sets.some(isAimed) && !isCounted;
  if (isOpen && aims.length > 1)
    return aims.map((aim) => ({ ...set, target: mergeTargets(set.target, aim) }));
  if (isCounted && sets.length > 1) return [...sets];
  const [aim = {}] = isOpen ? aims : [];
  return Array.from({ length: rounds }, () => ({ ...set, target: mergeTargets(set.target, aim) }));
}

const toImportedSets = (sets: readonly WrittenSet[]): SaidSet[] =>
  sets.map(({ target, type, said }, index) => ({
    setNumber: index + 1,
    ...(type && { setType: type }),
    ...(said && { said }),
    setMeasurements: Object.entries(target).map(([key, measurementValue]): ImportedMeasurement => {
      // "DISTANCE:M" is the code DISTANCE with the unit M, and "REST" has no unit.
      const [measurementCode = '', preferredUnit = null] = key.split(':');
      return { measurementCode, preferredUnit, measurementValue };
    }),
  }));

const SIDE = /^(?:left|right|izquierd[ao]|derech[ao])(?!\p{L})/iu;

const WAYS: readonly (readonly string[])[] = [
  ['walk', 'walking', 'easy walk', 'brisk walk'],
  ['run', 'running', 'jog', 'jogging', 'easy run'],
  ['bike', 'stationary bike', 'exercise bike'],
  ['rowing machine', 'rowing', 'indoor rowing'],
];

/** A day has each exercise once. */
function nameOnce(
  { exerciseName, called: written, notes, sets, group }: Entry,
  counts: ReadonlyMap<string, number>,
  used: Set<string>,
  isSpanish: boolean,
): string {
  const called = exerciseName.toLowerCase();
  if ((counts.get(called) ?? 0) < 2) return exerciseName;
  // The exercise's own name is refused only once it has been used, but any other also if an
  // exercise of the day already has it. So of two "run" the first stays "run" and the second
  // becomes "running", or "walk"-like names further down its list if "running" is taken.
  const findFree = (...names: readonly string[]) =>
    names.find((name, index) => {
      const key = name.toLowerCase();
      return !used.has(key) && (index === 0 || !counts.has(key));
    });
  // The catalogue knows these by several names, and none "to finish".
  const words = WAYS.find((names) => names.includes(called));
  const way = words && findFree(exerciseName, ...words);
  if (!way) {
    if (group?.type === 'WARMUP') return isSpanish ? `${exerciseName} para calentar` : `Warm-up ${called}`;
    if (group?.type === 'COOLDOWN')
      return isSpanish ? `${exerciseName} para terminar` : `Cool-down ${called}`;
    // "Heel drops with a bent knee" and "side plank, left"
    if (/\s(?:with|con)\s/i.test(written)) return written;
    // The side may stand in the notes or in what is said of a set; the first text that begins with
    // one counts.
    const side = [...notes, ...sets.flatMap(({ said }) => said ?? [])].find((note) => SIDE.test(note));
    if (side) return `${exerciseName}, ${side.toLowerCase()}`;
  }
  // The catalogue's own name is another word for the same.
  const official = findCalled(exerciseName)?.exerciseName ?? exerciseName;
  const name =
    way ?? findFree(exerciseName, official) ?? `${exerciseName} ${isSpanish ? 'para terminar' : 'to finish'}`;
  used.add(name.toLowerCase());
  return name;
}

/** "3 rounds" are four in a week that adds one. */
const ROUNDS = /^\d+(?=(?:x|\s+(?:rounds|rondas|vueltas)))/i;

const IN_SPANISH: Readonly<Record<string, string>> = {
  'Warm-up': 'Calentamiento',
  'Cool-down': 'Vuelta a la calma',
};

/** Two circuits of a day have two names, and supersets letters. */
function nameGroups(entries: readonly Entry[], isSpanish: boolean): ReadonlyMap<Group, string> {
  const names = new Map<Group, string>();
  for (const { group } of entries) {
    // Entries of one circuit share one group object, which is named once, at its first exercise.
    if (!group || group.isOneByOne || names.has(group)) continue;
    const isPair = group.type === 'SUPERSET' && /^(?:[Ss]uperset|SUPERSET|superserie)$/.test(group.name);
    const own =
      (isSpanish && IN_SPANISH[group.name]) ||
      group.name ||
      (group.rounds > 1 ? `${group.rounds} ${isSpanish ? 'vueltas' : 'rounds'}` : 'Circuit');
    const called = group.rounds > 1 ? own.replace(ROUNDS, String(group.rounds)) : own;
    const known = new Set(names.values());
    let [name, count] = [isPair ? 'Superset A' : called, 1];
    // Counts up until the name is free in this day. A second plain superset has count 2, and 64 +
    // 2 is the code of "B"; a second "Circuit" becomes "Circuit (2)".
    while (known.has(name)) {
      count += 1;
      name = isPair ? `Superset ${String.fromCodePoint(64 + count)}` : `${called} (${count})`;
    }
    names.set(group, name);
  }
  return names;
}
