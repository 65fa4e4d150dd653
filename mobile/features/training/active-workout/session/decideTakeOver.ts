import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { hasUserLoggedContent } from '../hasUserLoggedContent';

interface Situation {
  /** On screen. */
  open: Workout | null;
  /** What the database holds as the current workout. */
  observed: Workout | null;
  /** Something was typed that the database doesn't have yet. */
  hasUnsavedChanges: boolean;
  /** The observed record is one that this screen wrote or took up. */
  isKnownRecord: boolean;
  /** A start on this device announced the observed workout. */
  isExpected: boolean;
  /** The open workout was finished or deleted elsewhere. */
  isOpenFinalized: boolean;
}

/** Whether the screen changes over to what the database tells, or stays with what is typed into. */
export function decideTakeOver(situation: Situation): boolean {
  const { open, observed, isOpenFinalized } = situation;
  if (!open || isOpenFinalized) return true;
  if (!observed) return false;
  if (observed.workoutId === open.workoutId) return !situation.hasUnsavedChanges && !situation.isKnownRecord;
  return situation.isExpected || !hasUserLoggedContent(open.workoutData);
}
