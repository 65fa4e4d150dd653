import type { Exercise } from '../exercises/Exercise.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { ProgressionHistoryItem } from './performanceHistory.ts';

/** "last-sets" repeats the last workout, "auto-progression" plans the next step. */
export type ProgressionMode = 'last-sets' | 'auto-progression';

/** What planning an exercise goes by. What a caller doesn't know is absent. Loads are in kilograms. */
export interface ProgressionContext {
  mode?: ProgressionMode;
  history: readonly ProgressionHistoryItem[];
  historyMeta?: ProgressionHistoryMeta | undefined;
  /** The workout that is being planned. */
  workoutId?: string | null | undefined;
  sourceWorkoutId?: string | null;
  /** Where the workout came from. */
  origin?: string | undefined;
  now: number;
  started?: boolean;
  measurementSystem?: MeasurementSystem;
  effortScale?: 'RIR' | 'RPE';
  /** The next step up from the current weight. */
  incrementKg?: number | undefined;
  /** The loads that exist for it, ascending: dumbbells can't be loaded in steps of one's own. */
  availableLoadsKg?: readonly number[] | undefined;
  /** The steps that the person set, by exercise code. */
  incrementOverridesKg?: Readonly<Record<string, number>> | null | undefined;
  programId?: string | null;
  /** The program's training maxes by exercise code. */
  trainingMaxesKg?: Readonly<Record<string, number>> | null | undefined;
  fitnessGoals?: readonly string[] | null | undefined;
  equipmentFor?: (exerciseCode: string) => Exercise | null;
  /** Only false forbids to take weight off after repeated misses. */
  stallDeloadEnabled?: boolean;
}

export interface ProgressionHistoryMeta {
  /** When the person last finished any workout. */
  lastTrainedAt: number | null;
}
