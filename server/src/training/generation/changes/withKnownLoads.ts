import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { lockedCodes } from '@corvanta/shared/src/training/workout/sets/cellLocks';
import { fitOwnLoads } from '../loads/fitOwnLoads.ts';
import { requiredFor } from '../loads/guessOwnLoads.ts';
import { plannedKg } from '../loads/plannedOf.ts';
import { readEffortChange } from '../words/changeEffort.ts';
import type { OwnLoads } from '../words/readOwnLoads.ts';
import { readRequestWords } from '../words/readRequestWords.ts';
import type { Change } from './hearChange.ts';

/** "I only have two 4 kg dumbbells" changes no exercise that is done with them. */
export function keepExercises({ maker, all, written, loads, lacksGear }: Change): WorkoutDataEntry[] | null {
  if (loads.length === 0 || !all.some((entry) => plannedKg(entry) > 0)) return null;
  if (/\b(?:swap|replace|add|more|less|no|without|instead)\b/i.test(written)) return null;
  const { wishes } = readRequestWords(written, maker.sources.exercises);
  return all.some((entry) => lacksGear(entry, wishes)) ? null : all;
}

/** The weights that somebody tells of, or that the workout was made for, are all that there is for it. */
export function withKnownLoads(changed: WorkoutDataEntry[], change: Change): WorkoutDataEntry[] {
  const { maker, all, prompt, loads: told, t } = change;
  const { privateMeta } = maker.person;
  // "Heavier" means that there is more.
  const own = told.length > 0 || readEffortChange(prompt) ? told : loadsOf(change);
  if (own.length === 0) return changed;
  const isAsBefore = (entry: WorkoutDataEntry) =>
    told.length === 0 &&
    all.some((one) => one.exerciseCode === entry.exerciseCode && plannedKg(one) === plannedKg(entry));
  const owner = {
    exercises: maker.sources.exercises,
    bodyKg: privateMeta?.weightKg,
    isNew: privateMeta?.experienceLevel === 'Beginner',
    isWoman: privateMeta?.gender === 'Female',
    t,
  };
  return changed.flatMap((entry) =>
    isAsBefore(entry) ? entry : fitOwnLoads(own, owner, () => ({ workoutData: [entry] })).workoutData,
  );
}

/** The weights that a workout was made for: its heaviest sets keep them. */
function loadsOf({ all, exerciseOf }: Change): OwnLoads[] {
  return (['DUMBBELLS', 'KETTLEBELLS'] as const).flatMap((piece) => {
    const lifted = all.filter(
      (entry) => plannedKg(entry) > 0 && requiredFor(exerciseOf(entry)).includes(piece),
    );
    const loadsKg = [...new Set(lifted.map(plannedKg))].toSorted((a, b) => a - b);
    const kept = lifted.filter((entry) =>
      lockedCodes(entry, entry.exerciseData?.length ?? 0).includes('WEIGHT'),
    );
    const isOwn = kept.length > 1 && kept.every((entry) => plannedKg(entry) === loadsKg.at(-1));
    return isOwn ? { piece, loadsKg, isLimit: false } : [];
  });
}
