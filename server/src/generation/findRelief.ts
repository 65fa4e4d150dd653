import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { createWorkoutData } from '@corvanta/shared/src/workout/createWorkoutData';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/workout/sets/setNumbers';
import { USUAL_WISHES } from '@corvanta/shared/src/optim/workoutWishes';
import { hasGear } from './words/readCallings.ts';
import { isForPosture, type RequestWords } from './words/readRequestWords.ts';
import { toKnownWords } from './words/toKnownWords.ts';
import { RELIEF } from './exercises/relief.table.ts';
import { isOnSoreKnee } from './toPreferences.ts';

/** Where a part was taken out of a text, two spaces are left. */
const FOR_PAIN = [
  // "Shoulder rehab", "neck pain relief", "fix my pelvic tilt"
  /\b(?:relief|reliev\w+|rehab\w*|prehab|healing|fix|get rid of|recover from)\b|\bweak\s{2,}/,
  // "Something for my bad back", "help my sore knee"
  /\b(?:exercises?|something|anything|stretches|moves|routine|help)(?: (?:for|with|against|me|my|the|a|an|left|right|bad|sore|stiff))*\s{2,}/,
  // "Exercises for my knee, it hurts", "exercises against pain"
  /\bexercises? (?:for|to|against)(?: the| my)? (?:pain|knees?|ankles?|neck|elbows?|wrists?)\b/,
  // "Tennis elbow exercises"
  /(?:\s{2,}|\bpain *,? *)(?:exercises|stretches|routine)\b/,
  // "Lower back pain, want to strengthen it"
  /\bstrengthen (?:it|them)\b|\bmake (?:it|them) strong/,
  // "Sciatica, what can I do?", "my back hurts, something for it"
  /\b(?:what (?:can|should) i do(?: today| now)?|(?:to|that) helps?(?: it)?|for it) *(?:$|[,.;!?])/,
];

const SHORT_MINUTES = 30;
const hasWeights = ({ gymChoice = 'gym', customEquipment = [] }: RequestWords['wishes']) =>
  gymChoice !== 'bodyweight' &&
  (gymChoice !== 'custom' || customEquipment.some((code) => !/^(?:EXERCISE_MAT|CHAIR|TOWEL)$/.test(code)));

/**
 * Whoever tells in a few minutes' wish of nothing but a stiff neck or an aching back has them from sitting or work. Who
 * has a mat and a sore back wants to lie on the one for the other.
 */
const isAching = (text: string, injuries: readonly string[], wishes: RequestWords['wishes']) => {
  const isLower = injuries.includes('Lower back pain');
  return (
    (wishes.durationMinutes ?? 0) <= SHORT_MINUTES &&
    (isLower || injuries.some((name) => /^(?:Neck|Upper back)/.test(name))) &&
    (/\b(?:kill(?:s|ing)|ach(?:es?|ing|y)|stiff|tight|all day|every day|(?:from|at) work|my job)\b/.test(
      text,
    ) ||
      ((!isLower || !hasWeights(wishes)) && /\b(?:pain|sore|hurts?)\b/.test(text)) ||
      (isLower && !hasWeights(wishes) && /\b(?:gentle|loosen)\b/.test(text)))
  );
};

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
  { wishes, split, buckets, wanted, unwanted, isAll }: RequestWords,
  exercises: readonly Exercise[],
): Exercise[] {
  const text = said.toLowerCase();
  const isSmall = (wishes.durationMinutes ?? Infinity) <= SHORT_MINUTES || /\bgentle\b/.test(text);
  // "Loosen it up, then a bit of strength" is just what helps, and a bad posture comes from the same desk.
  const isOpen =
    !split &&
    (buckets.length === 0 || (isSmall && isForPosture(toKnownWords(text), { split, buckets }))) &&
    wanted.length === 0 &&
    (!wishes.goal || /\bloosen\b/.test(text)) &&
    !wishes.cardio &&
    !isAll;
  const isAsked = FOR_PAIN.some((asked) => asked.test(text)) || isAching(text, injuries, wishes);
  if (!isOpen || !isAsked) return [];
  // Each sore part gets its first before any gets its second.
  const lines = injuries
    .flatMap((injury) => (RELIEF[injury] ?? []).map((codes, place) => ({ codes, place })))
    .toSorted((one, other) => one.place - other.place);
  const found = lines.flatMap(
    ({ codes }) =>
      codes
        .flatMap((code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [])
        .find(
          (one) =>
            !unwanted.includes(one) &&
            !isOnSoreKnee(one, injuries) &&
            (one.exerciseCode === 'CHAIR.SQUAT' || hasGear(one, wishes)),
        ) ?? [],
  );
  const { durationMinutes = USUAL_WISHES.durationMinutes } = wishes;
  const most = Math.min(MOST, Math.max(LEAST, Math.round(durationMinutes / MINUTES_EACH)));
  return [...new Set(found)].slice(0, most);
}
