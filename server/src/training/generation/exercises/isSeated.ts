import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf } from './mainMuscle.ts';

/** They hold whoever trains on them. */
const SEATS = /_BENCH$|^(?:CHEST_PRESS|SHOULDER_PRESS|LAT_PULLDOWN|SEATED_ROW|PEC_DECK)_MACHINE$/;
const SMALL_WEIGHTS = /^(?:DUMBBELLS|KETTLEBELLS|RESISTANCE_BANDS|(?:SINGLE|DUAL)_CABLE_MACHINE)$/;
/** In a row with one arm, a hand and a knee rest on the seat. */
const SMALL_LIFTS = /(?:SHOULDER|ARNOLD|KETTLEBELL|CHEST)\.PRESS$|PULLDOWN$|SEATED|^DUMBBELL\.ROW$/;

const UPRIGHT = /STANDING|KNEELING|HANGING|DIP$|LEANING|UPRIGHT|CARRY|FARMERS/;
const FOR_LEGS =
  /(?<!SUSPENSION\.|SLIDING\.|BALL\.)LEG\.(?:EXTENSION|CURL)|^HIP\.A[BD]DUCTION|SEATED\.ABDUCTION|SIDE\.LYING|CLAMSHELL|CYCLING|BIKE|^ROWING$/;
const FOR_CORE = /CRUNCH|SIT\.UP|TWIST|DEAD\.BUG|LEG\.(?:RAISE|LOWER)|KNEE\.TUCK|KICK$|HOLLOW|HEEL\.TAP/;
const STRETCHES = /SEATED|LYING|NECK|CHEST|SHOULDER|WRIST|TRICEPS/;

/** What is done sitting or lying, with no weight on the feet. */
export function isSeated(exercise: Exercise): boolean {
  const { exerciseCode, exerciseEquipment, exerciseTags } = exercise;
  if (UPRIGHT.test(exerciseCode)) return false;
  if (exerciseTags?.includes('STRETCHING')) return STRETCHES.test(exerciseCode);
  const part = mainBucketOf(exercise);
  if (part === 'legs') return FOR_LEGS.test(exerciseCode);
  if (part === 'core') return FOR_CORE.test(exerciseCode);
  const needed = (exerciseEquipment?.required ?? []).map(([usual = '']) => usual);
  const isSmall = needed.length > 0 && needed.every((code) => SMALL_WEIGHTS.test(code));
  return (
    needed.some((code) => SEATS.test(code)) ||
    (isSmall && (exerciseTags?.includes('ISOLATION') || SMALL_LIFTS.test(exerciseCode)))
  );
}
