import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { ease } from './planByWords.ts';
import { isOneArmed, ONE_ARM } from './toPreferences.ts';
import type { Maker } from './words/Maker.ts';

interface Care {
  injuries: readonly string[];
  /** They were asked for by name, and strain what hurts. */
  strainedAsked: readonly Exercise[];
  t: Translate;
}

/** These don't harm, but load what hurts, so that it decides how heavy they are. */
const LOADS_SORE: Readonly<Record<string, RegExp>> = {
  'Knee pain': /LEG\.PRESS(?!\.CALF)|LEG\.EXTENSION|^(?:BOX|GOBLET|CHAIR)\.SQUAT/,
  'Lower back pain': /LEG\.PRESS(?!\.CALF)|HIP\.THRUST|SQUAT|STANDING\.CALF/,
  'Hamstring strain': /LEG\.PRESS(?!\.CALF)|HIP\.THRUST/,
  'Hip pain': /LEG\.PRESS(?!\.CALF)|HIP\.THRUST|SQUAT/,
  // Legs are curled and raised, too.
  'Elbow pain':
    /^(?!.*(?:LEG|CALF|KNEE|HIP|GLUTE|LUNGE|CRUNCH|ROWING|THROW|BACK\.EXT|NECK)).*(?:RAISE|REVERSE|ROW|PULLDOWN|PULL-UP|CURL|KICKBACK|PUSHDOWN|EXTENSION)/,
  'Ankle pain': /CALF/,
  'Foot pain': /CALF/,
};

/** Where older people fall most easily. */
const STEPS = /^(?:LATERAL\.)?STEP\.(?:UP|DOWN)|^BODYWEIGHT\.(?:STEP|(?:REVERSE\.)?LUNGE|SPLIT)/;
const LATE_AGE = 65;

/** What is done although it strains a sore part is done light, and who has one arm to train with is told so. */
export function tellCare(
  maker: Maker,
  entries: readonly WorkoutDataEntry[],
  { injuries, strainedAsked, t }: Care,
): WorkoutDataEntry[] {
  const isUnsteady = (maker.person.privateMeta?.age ?? 0) >= LATE_AGE;
  const withCare = t('Only as far as nothing hurts.');
  return entries.flatMap((entry) => {
    const { exerciseCode = '', exerciseNotes = withCare } = entry;
    if (strainedAsked.some((one) => one.exerciseCode === exerciseCode))
      return ease(maker, [entry], { sets: 0, load: 'light' }).map((eased) => ({
        ...eased,
        exerciseNotes: t('Light, and only as deep or as far as nothing hurts.'),
      }));
    if (exerciseNotes === withCare && injuries.some((one) => LOADS_SORE[one]?.test(exerciseCode)))
      return ease(maker, [entry], { sets: 0, load: 'light' }).map((eased) => ({
        ...eased,
        exerciseNotes: withCare,
      }));
    if (exerciseCode === 'TREE.POSE' || (isUnsteady && !entry.exerciseNotes && STEPS.test(exerciseCode)))
      return { ...entry, exerciseNotes: t('Hold on to a chair or a wall.') };
    return isOneArmed(injuries) && ONE_ARM.test(exerciseCode) && !/GLUTE|HIP/.test(exerciseCode)
      ? { ...entry, exerciseNotes: t('Only with the arm that is well.') }
      : entry;
  });
}
