import { findMissingWork } from '@corvanta/shared/src/training/workout/log/missingWork';
import {
  getWorkoutEntryKey,
  isMatchingWorkoutEntry,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import { useEffect } from 'react';
import { getActiveEntries, workoutViewStore } from '#/features/training/active-workout/activeWorkoutStore';
import { toggleSetComplete } from '#/features/training/active-workout/setCompletion';
import { haptics } from '#/lib/haptics/haptics';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { tabletopExerciseIndex } from '../tabletop/chooseExercise';
import { nextOpenSet } from '../tabletop/openSet';
import { createHeadGestureDetector } from './headGestureRules';
import { headGestureSettings } from './headGestureSettings';
import { acquireHeadphoneMotionSession } from '../headphoneMotionSession';
import { isTryingGesture } from './startHeadGestureTest';

/** Logs the next set whenever the person makes the chosen gesture. */
export function HeadGestureLogger() {
  const { enabled, gesture, sensitivity } = useExternalStore(headGestureSettings);
  const isListening = !useExternalStore(isTryingGesture) && enabled;
  useEffect(() => {
    if (!isListening) return;
    const detector = createHeadGestureDetector(gesture, sensitivity);
    const session = acquireHeadphoneMotionSession({
      onSample: (sample) => {
        if (detector.push(sample)) logNextSet();
      },
    });
    return session.release;
  }, [gesture, isListening, sensitivity]);
  return null;
}

function logNextSet() {
  const entries = getActiveEntries();
  const focusedKey = workoutViewStore.getSnapshot().focusedEntryKey ?? '';
  const focused = entries.findIndex((entry) => isMatchingWorkoutEntry(entry, focusedKey));
  const entry = entries[tabletopExerciseIndex(entries, focused) ?? entries.length];
  const set = nextOpenSet(entry?.exerciseData ?? [])?.set;
  if (!entry || !set?.setNumber || findMissingWork(set.setMeasurements)) {
    haptics.error();
    return;
  }
  haptics.success();
  toggleSetComplete(getWorkoutEntryKey(entry), set.setNumber);
}
