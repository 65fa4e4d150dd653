import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { estimateMinutes } from '../estimateMinutes.ts';
import { isAllBut } from '../words/readGear.ts';
import { makeByWords } from '../workoutByWords.ts';
import type { Change } from './hearChange.ts';

/** No ride comes along, and whoever has found their dumbbells wants them in each round. */
export function makeElsewhere(change: Change): WorkoutDataEntry[] | null {
  const { maker, all, said, asked, kind, isMoved, lacksGear, sore, leftOut, t } = change;
  const isRound = all.some(({ exerciseGroupType }) => exerciseGroupType === 'CIRCUIT');
  const isOpen = !asked.split && asked.buckets.length + asked.wanted.length === 0;
  const hasMoreGear = isRound && isOpen && asked.wishes.gymChoice !== undefined && !isAllBut(asked.wishes);
  const isRemade = isMoved ? all.every((entry) => lacksGear(entry, asked.wishes)) : hasMoreGear;
  if (kind !== 'moves' || !isRemade) return null;
  const minutes = asked.wishes.durationMinutes ?? estimateMinutes(all);
  const rest = `${isRound ? 'hiit' : 'cardio'}, ${Math.round(minutes)} min, ${said}`;
  const wish = { prompt: rest, sore: { injuries: sore?.injuries ?? [], rest }, seen: leftOut, t };
  return makeByWords(maker, { ...wish, muscleGroupCodes: [], files: [] }).workoutData ?? all;
}
