import type { GoalMeasurementTypeEnum } from '../../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { FoodQuestion } from '../tools/VoiceToolCall.ts';
import type { GptWorkoutSnapshot } from '../workout/WorkoutSnapshot.ts';

/** Where in the app the person is, as far as the assistant cares. */
export type VoiceSurface = 'workout' | 'workout-launch' | 'today' | 'diary' | 'add-food' | 'other';

export const isWorkoutSurface = (surface: VoiceSurface) =>
  surface === 'workout' || surface === 'workout-launch';
export const isNutritionSurface = (surface: VoiceSurface) => surface === 'diary' || surface === 'add-food';

/** The app at one moment. The model's state and the phrases' context are made from it. */
export interface LiveSnapshot {
  surface: VoiceSurface;
  /** The route in front. */
  route?: string;
  /** Days are YYYY-MM-DD. */
  today: string;
  dayOnScreen: string | null;
  measurementSystem: MeasurementSystem;
  glassMl: number;
  workout: {
    /** The workout can take commands. */
    available: boolean;
    snapshot: GptWorkoutSnapshot | null;
    restTimerRunning: boolean;
  };
  routines?: readonly string[];
  tray: object | null;
  goals: readonly LiveGoal[];
  /** Names to listen for. */
  foods: readonly string[];
  /** What the last food leaves open. */
  question?: FoodQuestion | null;
  /** What the person weighed in with a moment ago, in their unit. "Actually 78.9" corrects it. */
  justWeighed?: number | null;
  garminAiConsent: boolean;
}

export interface LiveGoal {
  name: string;
  type: GoalMeasurementTypeEnum;
  unit: string;
  target: number | null;
  /** What today has so far. */
  today: number;
  /** Where today's value came from, when the person didn't enter it. */
  sourceKey?: string | null;
  /** The person may log it by hand. */
  loggable: boolean;
}
