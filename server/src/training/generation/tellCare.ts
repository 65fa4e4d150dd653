import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { ease } from './planByWords.ts';
import { bearsMuch } from './bearsMuch.ts';
import { isDoubtful, isFelt, isStraining } from './exercises/bears.ts';
import { SPARING } from './sessions/ways.table.ts';
import { isOneArmed, ONE_ARM } from './toPreferences.ts';
import { withReps } from './words/changeEffort.ts';
import type { Maker } from './words/Maker.ts';

interface Care {
  /** All that was written. */
  text: string;
  injuries: readonly string[];
  /** They were asked for by name, and strain what hurts. */
  strainedAsked: readonly Exercise[];
  /** They told how often. */
  hasOwnReps: boolean;
  t: Translate;
}

/** Where older people fall most easily. */
const STEPS = /^(?:LATERAL\.)?STEP\.(?:UP|DOWN)|^BODYWEIGHT\.(?:STEP|(?:REVERSE\.)?LUNGE|SPLIT)/;
const LATE_AGE = 65;

const LEAST_REPS = 8;
/** And after eight light ones, nobody rests as after five heavy ones. */
const LONGEST_REST = 120;
/** They need a fresh body, and few repetitions. */
const IS_FAST = /CLEAN|SNATCH|JERK/;

export const toLight = (maker: Maker, entry: WorkoutDataEntry) =>
  ease(maker, [entry], { sets: 0, load: 'light' })[0] ?? entry;

/** Light, and often rather than heavily. */
export function spare(maker: Maker, entry: WorkoutDataEntry): WorkoutDataEntry {
  const eased = toLight(maker, entry);
  const valueOf = (set: ExerciseSet, code: string) =>
    Number(findMeasurement(set, code)?.measurementPlaceholder) || 0;
  const isTooFew = (set: ExerciseSet) =>
    set.setType !== 'warmup' &&
    valueOf(set, 'WEIGHT') > 0 &&
    valueOf(set, 'REPS') > 0 &&
    valueOf(set, 'REPS') < LEAST_REPS;
  if (IS_FAST.test(entry.exerciseCode ?? '') || !eased.exerciseData?.some(isTooFew)) return eased;
  return {
    ...eased,
    exerciseData: eased.exerciseData.map((set) =>
      isTooFew(set)
        ? withShortRest(withReps(set, LEAST_REPS, maker.person.measurementSystem), valueOf(set, 'REST'))
        : set,
    ),
  };
}

/** It is done in such a way that it may be heavy. */
const isSpared = ({ exerciseNotes }: WorkoutDataEntry, t: Translate) =>
  Object.values(SPARING).some((note) => exerciseNotes === t(note));

const withShortRest = (set: ExerciseSet, seconds: number) =>
  seconds > LONGEST_REST ? withTarget(set, 'REST', LONGEST_REST) : set;

/** A little pain takes a little off the weight, and more only where an exercise strains what hurts. */
function spareLittle(maker: Maker, entry: WorkoutDataEntry, isStrained: boolean): WorkoutDataEntry {
  return isStrained ? toLight(maker, entry) : (ease(maker, [entry], { sets: 0, load: -1 })[0] ?? entry);
}

/** What a sore part or a weak heart bears when it is light, with the weight for it. */
export function spareSore(
  maker: Maker,
  entries: readonly WorkoutDataEntry[],
  {
    text,
    injuries,
    conditions,
    t,
  }: Pick<Care, 'text' | 'injuries' | 't'> & { conditions: readonly string[] },
): WorkoutDataEntry[] {
  const names = new Map(maker.sources.exercises.map((one) => [one.exerciseCode, one.exerciseName]));
  // Bones don't hurt, and once somebody knows how to lift, they get stronger only by what is heavy.
  const sore = injuries.filter((one) => one !== 'Osteoporosis');
  const spared = maker.person.privateMeta?.experienceLevel === 'Beginner' ? injuries : sore;
  const isHardy = bearsMuch(text, injuries, maker.person.privateMeta ?? {});
  const ill = conditions.filter((one) => one !== 'disc');
  return entries.map((entry) => {
    const name = names.get(entry.exerciseCode ?? '');
    const isSore = isFelt(sore, name);
    if (!isFelt([...spared, ...conditions], name) || isSpared(entry, t)) return entry;
    return {
      ...(isHardy && !isFelt(ill, name)
        ? spareLittle(maker, entry, isStraining(sore, name) || isDoubtful(sore, name))
        : spare(maker, entry)),
      // Nor does a heart.
      ...(isSore && { exerciseNotes: entry.exerciseNotes ?? t('Only as far as nothing hurts.') }),
    };
  });
}

/** What is done although it strains a sore part is done light, and who has one arm to train with is told so. */
export function tellCare(
  maker: Maker,
  entries: readonly WorkoutDataEntry[],
  { text, injuries, strainedAsked, hasOwnReps, t }: Care,
): WorkoutDataEntry[] {
  const keepsReps = hasOwnReps || bearsMuch(text, injuries, maker.person.privateMeta ?? {});
  const isUnsteady = (maker.person.privateMeta?.age ?? 0) >= LATE_AGE;
  return entries.map((entry) => {
    const { exerciseCode = '' } = entry;
    if (isSpared(entry, t)) return entry;
    if (strainedAsked.some((one) => one.exerciseCode === exerciseCode))
      return {
        ...(keepsReps ? toLight(maker, entry) : spare(maker, entry)),
        exerciseNotes: t('Light, and only as deep or as far as nothing hurts.'),
      };
    if (exerciseCode === 'TREE.POSE' || (isUnsteady && !entry.exerciseNotes && STEPS.test(exerciseCode)))
      return { ...entry, exerciseNotes: t('Hold on to a chair or a wall.') };
    return isOneArmed(injuries) && ONE_ARM.test(exerciseCode) && !/GLUTE|HIP/.test(exerciseCode)
      ? { ...entry, exerciseNotes: t('Only with the arm that is well.') }
      : entry;
  });
}
