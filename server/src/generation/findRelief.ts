import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { createWorkoutData } from '@corvanta/shared/src/workout/createWorkoutData';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/workout/sets/setNumbers';
import { USUAL_WISHES } from '@corvanta/shared/src/optim/workoutWishes';
import { hasGear } from './readCallings.ts';
import type { RequestWords } from './readRequestWords.ts';
import { RELIEF } from './relief.table.ts';

/**
 * "Exercises for knee pain", "shoulder rehab", "sciatica, what can I do?". Where the part was taken out, two spaces are
 * left.
 */
const FOR_PAIN =
  /\b(?:relief|reliev\w+|rehab\w*|prehab|physio\w*|heal(?:ing)?|fix|get rid of|weak|recover from)\b|\b(?:exercises?|something|anything|stretches|moves|routine|help)(?: (?:for|with|against|me|my|the|a|an|left|right|bad|sore|stiff))*\s{2,}|(?:\s{2,}|\bpain *,? *)(?:exercises|stretches|routine)\b|\bexercises? (?:for|to|against)(?: the| my)? (?:pain|knees?|ankles?|neck|elbows?|wrists?)\b|\b(?:what (?:can|should) i do(?: today| now)?|(?:to|that) helps?(?: it)?|for it)\b(?= *(?:$|[,.;!?]))/;

/** What only moves or stretches needs no more. */
export function planMoves(exercise: Exercise): WorkoutDataEntry | null {
  if (!exercise.exerciseTags?.some((tag) => /MOBILITY|YOGA|STRETCHING/.test(tag))) return null;
  const entry = createWorkoutData({ exercise });
  const [set] = entry.exerciseData ?? [];
  const code = exercise.exerciseMeasurements?.[0] ?? 'REPS';
  const planned = set && withTarget(set, code, code === 'REPS' ? MOVES : HELD_SECONDS);
  return { ...entry, exerciseData: planned ? numberSets([planned, planned]) : [] };
}
const [MOVES, HELD_SECONDS] = [10, 30];

const MINUTES_EACH = 4;
const [LEAST, MOST] = [3, 7];

/** What helps where it hurts, for whoever asks for nothing else. */
export function findRelief(
  said: string,
  injuries: readonly string[],
  { wishes, split, buckets, wanted, isAll }: RequestWords,
  exercises: readonly Exercise[],
): Exercise[] {
  const isOpen =
    !split && buckets.length === 0 && wanted.length === 0 && !wishes.goal && !wishes.cardio && !isAll;
  if (!isOpen || !FOR_PAIN.test(said.toLowerCase())) return [];
  const lines = injuries.flatMap((injury) => RELIEF[injury] ?? []);
  const found = lines.flatMap(
    (codes) =>
      codes
        .flatMap((code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [])
        .find((one) => one.exerciseCode === 'CHAIR.SQUAT' || hasGear(one, wishes)) ?? [],
  );
  const { durationMinutes = USUAL_WISHES.durationMinutes } = wishes;
  const most = Math.min(MOST, Math.max(LEAST, Math.round(durationMinutes / MINUTES_EACH)));
  return [...new Set(found)].slice(0, most);
}
