import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled, mayNeed, withoutGear } from './findCalled.ts';
import { listMeasured, listWeights } from './listWeights.ts';

const SQUAT = /^(?:barbell )?squats?$/i;
const LUNGE = /^(?:(?:walking|reverse)\s+)?lunges?$/i;
const STEP_UP = /^(?:box\s+)?step[\s-]?ups?$/i;
const CALF_RAISE = /^(?:standing\s+)?calf\s+raises?$/i;
const WITH_GEAR = /\b(?:dumbbells?|dbs?|mancuernas?|barbell|barra)\b/i;
const OF_SPANISH = /^bodyweight (?=(?:walking |reverse )?lunge$)/i;
const UNLOADED =
  /(?<!%\s*(?:(?:of|your)\s+)*)body\s?weight|(?<!\p{L})bw(?!\p{L})|sin\s+(?:peso|carga)|peso\s+corporal/iu;
/** "10 lunges" and "plank 30 sec, 30 squats", but not "lunges 3x10" */
const COUNTED =
  /(?:^|[\s,+&])\d+\s+(?:\p{L}+\s+)?(?:squats?|lunges?|step[\s-]?ups?|sentadillas?|zancadas?|estocadas?|desplantes?)/iu;

/** What is done at a gym alone: deadlifts are, and squats may be done anywhere. */
export const needsGym = ({ exerciseName }: ImportedEntry): boolean =>
  mayNeed(exerciseName, /BARBELL|MACHINE/) &&
  !findCalled(`Bodyweight ${withoutGear(findCalled(exerciseName)?.exerciseName ?? '')}`);

/** 15 squats or lunges between burpees are done without weights, and steps up a stair as well. */
export function nameUnloaded(entry: ImportedEntry, isAtGym: boolean): string {
  const { exerciseGroupType, exerciseData, writtenAs } = entry;
  const written = entry.exerciseName ?? '';
  // The dictionary knows "zancadas" without weights, and at a gym they are done as lunges are.
  const name = isAtGym && !UNLOADED.test(writtenAs ?? '') ? written.replace(OF_SPANISH, '') : written;
  const isSquat = SQUAT.test(name);
  const isStep = STEP_UP.test(name);
  if (WITH_GEAR.test(writtenAs ?? '') || listWeights(entry).length > 0) return name;
  if (CALF_RAISE.test(name) && !isAtGym) return 'Bodyweight Calf Raise';
  if (!isSquat && !isStep && !LUNGE.test(name)) return name;
  const isCounted = exerciseGroupType === 'CIRCUIT' || COUNTED.test(writtenAs ?? '');
  const isFew = (exerciseData ?? []).length === 1 || exerciseGroupType === 'CIRCUIT';
  const isTimed = listMeasured(entry, 'DURATION').length > 0;
  if (!isTimed && !(isCounted && isFew) && !(isStep && !isAtGym)) return name;
  if (isStep) return 'Bodyweight Step-Up';
  return isSquat ? 'Bodyweight Squat' : `Bodyweight ${name}`;
}
