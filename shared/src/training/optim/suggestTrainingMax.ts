import { epleyOneRepMax } from '../workout/sets/oneRepMax.ts';
import { roundTo } from '../../units/numberText.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import {
  exerciseSessions,
  type ProgressionHistoryItem,
  progressionHistory,
} from '../progression/performanceHistory.ts';
import { DAY_MS } from '../progression/performanceModel.ts';
import { setOutcomeFor } from '../progression/planSets.ts';
import { isProgressionSet } from '../progression/progressionSets.ts';

interface TrainingMaxOptions {
  /** Programs count on somewhat less than the best day. */
  percent?: number;
  incrementKg?: number;
  now: number;
}

export interface TrainingMaxSuggestion {
  trainingMaxKg: number;
  estimatedMaxKg: number;
  /** The set that it was worked out from. */
  source: { weightKg: number; reps: number; rir: number | null; completedAt: number };
}

export function suggestTrainingMax(
  exercise: WorkoutDataEntry,
  history: readonly ProgressionHistoryItem[],
  { percent = 0.9, incrementKg = 2.5, now }: TrainingMaxOptions,
): TrainingMaxSuggestion | null {
  const candidates = progressionHistory(exercise, { history, now })
    .filter(({ reps, rir = 0 }) => reps + rir <= 15)
    .map((record) => ({
      record,
      estimate: epleyOneRepMax(record.weightKg, record.reps + (record.rir ?? 0)),
    }));
  const recent = candidates.filter(({ record }) => now - record.completedAt <= 90 * DAY_MS);
  // The newest come first, so of equal estimates the newest wins.
  const [best] = (recent.length > 0 ? recent : candidates).toSorted((a, b) => b.estimate - a.estimate);
  if (!best) return null;
  const step = incrementKg > 0 ? incrementKg : 2.5;
  const trainingMaxKg = roundTo(Math.floor((best.estimate * percent + 1e-8) / step) * step, 6);
  if (trainingMaxKg <= 0) return null;
  const { weightKg, reps, rir = null, completedAt } = best.record;
  return { trainingMaxKg, estimatedMaxKg: best.estimate, source: { weightKg, reps, rir, completedAt } };
}

/**
 * Another training max, for a person who has one. An estimate from planned sets is always lower than what they were planned
 * by, so a lower one is only said once such sets were missed.
 */
export function adviseTrainingMax(
  exercise: WorkoutDataEntry,
  history: readonly ProgressionHistoryItem[],
  { trainingMaxKg, ...options }: TrainingMaxOptions & { trainingMaxKg: number | null },
): TrainingMaxSuggestion | null {
  const suggestion = suggestTrainingMax(exercise, history, options);
  if (!suggestion || trainingMaxKg === null || suggestion.trainingMaxKg > trainingMaxKg) return suggestion;
  const [last] = exerciseSessions(exercise, { history, now: options.now });
  const hasMissed = last?.entry.exerciseData?.some(
    (set) => isProgressionSet(set) && setOutcomeFor(set) === 'below',
  );
  return hasMissed && suggestion.trainingMaxKg < trainingMaxKg ? suggestion : null;
}
