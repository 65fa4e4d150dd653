import { findCalled, withoutGear } from './findCalled.ts';
import { toEnglishExercise } from './spanishExercises.ts';

export const BAND = /(?<!\p{L})(?:(?:thera-?)?bands?|gomas?|bandas?|ligas?)(?!\p{L})/iu;
/** These are done without any where a plan names one for the arms. */
const ON_LEGS = /squat|lunge|step[\s-]?up|calf|bridge|dead|thrust/i;

/** What a cable pulls is done with a band as well, and so are rows. Undefined for what needs neither. */
export function nameWithBand(written: string): string | undefined {
  if (BAND.test(written)) return written;
  const found = findCalled(toEnglishExercise(written) ?? written);
  const gear = found?.exerciseEquipment?.required?.flat() ?? [];
  if (!found || gear.length === 0) return undefined;
  const name = withoutGear(found.exerciseName);
  const banded = findCalled(`Band ${name}`) ?? findCalled(`Resistance Band ${name}`);
  return banded && !ON_LEGS.test(name)
    ? banded.exerciseName
    : gear.some((code) => /CABLE|RESISTANCE_BANDS/.test(code))
      ? `Band ${name}`
      : undefined;
}
