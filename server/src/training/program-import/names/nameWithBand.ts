import { findCalled, listGear, mayNeed, withoutGear } from './findCalled.ts';
import { toEnglishExercise } from './spanishExercises.ts';

export const BAND = /(?<!\p{L})(?:(?:thera-?)?bands?|gomas?|bandas?|ligas?)(?!\p{L})/iu;
/** These are done without any where a plan names one for the arms. */
const ON_LEGS = /squat|lunge|step[\s-]?up|calf|bridge|dead|thrust/i;

/** What a cable pulls is done with a band as well, and so are rows. Undefined for what needs neither. */
export function nameWithBand(written: string): string | undefined {
  if (BAND.test(written)) return written;
  const called = toEnglishExercise(written) ?? written;
  const found = findCalled(called);
  if (!found || listGear(called).length === 0) return undefined;
  const name = withoutGear(found.exerciseName);
  const banded = findCalled(`Band ${name}`) ?? findCalled(`Resistance Band ${name}`);
  return banded && !ON_LEGS.test(name)
    ? banded.exerciseName
    : mayNeed(called, /CABLE|RESISTANCE_BANDS/)
      ? `Band ${name}`
      : undefined;
}
