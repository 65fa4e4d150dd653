import type { WorkoutActivityState } from './WorkoutActivityState';

/** The lock screen's cards, where a phone has them. */
export interface LiveActivityModule {
  /** Shows a card, or what is new on it. */
  show: (state: WorkoutActivityState) => Promise<void>;
  end: (activityId: string) => Promise<void>;
}
