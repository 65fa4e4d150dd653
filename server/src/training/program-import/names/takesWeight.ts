import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled, mayNeed, withoutGear } from './findCalled.ts';
import { COMPOUNDS, IS_BODYWEIGHT, IS_LIFT } from './lifts.ts';
import { toEnglishExercise } from './spanishExercises.ts';

const WITH_TOOL = /dumbbell|kettlebell|mancuerna|(?<!\p{L})(?:dbs?|kbs?)(?!\p{L})/iu;

/** Whoever holds on to a chair has no hand free. */
const HOLDS_ON = /(?<!\p{L})(?:hold(?:ing)?|agarrad[oa]|apoyad[oa])(?!\p{L})/iu;
const UNLOADED = /body\s?weight|sin\s+peso/i;

/** Whether the weight of all exercises, or of one's only dumbbells, is meant for this one: for squats, and for no heel slide. */
export function takesWeight(
  { exerciseName, exerciseNotes, writtenAs }: Omit<ImportedEntry, 'exerciseOrder'>,
  isOfHand: boolean,
): boolean {
  const written = exerciseName ?? '';
  // "Zancadas" are called after no gear.
  const name = UNLOADED.test(writtenAs ?? '') ? written : written.replace(/^bodyweight (?=.*lunge)/i, '');
  if (WITH_TOOL.test(name)) return true;
  if (IS_BODYWEIGHT.test(name) || HOLDS_ON.test(exerciseNotes ?? '')) return false;
  const called = toEnglishExercise(name) ?? name;
  const found = findCalled(called);
  if (!found) return !isOfHand || IS_LIFT.test(name) || COMPOUNDS.test(name) || /carr(?:y|ies)/i.test(name);
  const { exerciseTypeCode } = found;
  if (exerciseTypeCode?.startsWith('BAND')) return false;
  return (
    mayNeed(called, /DUMBBELLS|KETTLEBELLS/) ||
    (!isOfHand && (exerciseTypeCode?.startsWith('WEIGHT') ?? false)) ||
    findCalled(`Dumbbell ${withoutGear(found.exerciseName)}`) !== undefined
  );
}
