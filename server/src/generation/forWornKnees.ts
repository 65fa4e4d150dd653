import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import type { RequestWords } from './words/readRequestWords.ts';

const LATE_AGE = 60;

interface Asked {
  injuries: readonly string[];
  age: number | null | undefined;
  words: Pick<RequestWords, 'split' | 'buckets' | 'unwantedNames'>;
  exercises: readonly Exercise[];
}

/** With something that is there wherever somebody trains. */
export function withPiece(wishes: WorkoutWishes, code: string): WorkoutWishes {
  const { gymChoice, customEquipment } = wishes;
  if (gymChoice === 'gym' || gymChoice === 'home') return wishes;
  const there = gymChoice === 'bodyweight' ? ['EXERCISE_MAT'] : customEquipment;
  return { ...wishes, gymChoice: 'custom', customEquipment: [...there, code] };
}

/**
 * Getting up from a chair is what worn knees must go on doing, and it alone trains the front of the thigh. There is a
 * chair wherever somebody trains.
 */
export function forWornKnees(wishes: WorkoutWishes, { injuries, age, words, exercises }: Asked) {
  const { split, buckets, unwantedNames } = words;
  const isForLegs =
    buckets.includes('legs') ||
    (buckets.length === 0 && split !== 'upper' && split !== 'push' && split !== 'pull');
  const isLate = injuries.includes('Knee pain') && (age ?? 0) >= LATE_AGE;
  if (!isLate || !isForLegs || unwantedNames.includes('squat')) return { wishes, helpful: [] };
  return {
    wishes: withPiece(wishes, 'CHAIR'),
    helpful: exercises.filter(({ exerciseCode }) => exerciseCode === 'CHAIR.SQUAT'),
  };
}
