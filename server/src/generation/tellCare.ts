import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { ease } from './planByWords.ts';
import { isFelt } from './exercises/bears.ts';
import { isOneArmed, ONE_ARM } from './toPreferences.ts';
import type { Maker } from './words/Maker.ts';

interface Care {
  injuries: readonly string[];
  /** They were asked for by name, and strain what hurts. */
  strainedAsked: readonly Exercise[];
  t: Translate;
}

/** Where older people fall most easily. */
const STEPS = /^(?:LATERAL\.)?STEP\.(?:UP|DOWN)|^BODYWEIGHT\.(?:STEP|(?:REVERSE\.)?LUNGE|SPLIT)/;
const LATE_AGE = 65;

/** What a sore part or a weak heart bears when it is light, with the weight for it. */
export function spareSore(
  maker: Maker,
  entries: readonly WorkoutDataEntry[],
  { injuries, conditions, t }: Pick<Care, 'injuries' | 't'> & { conditions: readonly string[] },
): WorkoutDataEntry[] {
  const names = new Map(maker.sources.exercises.map((one) => [one.exerciseCode, one.exerciseName]));
  return entries.flatMap((entry) => {
    const name = names.get(entry.exerciseCode ?? '');
    const isSore = isFelt(injuries, name);
    if (!isSore && !isFelt(conditions, name)) return entry;
    return ease(maker, [entry], { sets: 0, load: 'light' }).map((eased) => ({
      ...eased,
      // A heart doesn't hurt.
      ...(isSore && { exerciseNotes: entry.exerciseNotes ?? t('Only as far as nothing hurts.') }),
    }));
  });
}

/** What is done although it strains a sore part is done light, and who has one arm to train with is told so. */
export function tellCare(
  maker: Maker,
  entries: readonly WorkoutDataEntry[],
  { injuries, strainedAsked, t }: Care,
): WorkoutDataEntry[] {
  const isUnsteady = (maker.person.privateMeta?.age ?? 0) >= LATE_AGE;
  return entries.flatMap((entry) => {
    const { exerciseCode = '' } = entry;
    if (strainedAsked.some((one) => one.exerciseCode === exerciseCode))
      return ease(maker, [entry], { sets: 0, load: 'light' }).map((eased) => ({
        ...eased,
        exerciseNotes: t('Light, and only as deep or as far as nothing hurts.'),
      }));
    if (exerciseCode === 'TREE.POSE' || (isUnsteady && !entry.exerciseNotes && STEPS.test(exerciseCode)))
      return { ...entry, exerciseNotes: t('Hold on to a chair or a wall.') };
    return isOneArmed(injuries) && ONE_ARM.test(exerciseCode) && !/GLUTE|HIP/.test(exerciseCode)
      ? { ...entry, exerciseNotes: t('Only with the arm that is well.') }
      : entry;
  });
}
