import {
  buildGptWorkoutSnapshot,
  resolveGptExercise,
} from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import { getGptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';
import { defaultExerciseIndex, findLastLogged } from './currentExercise';

/** The open workout as the model and the phrases know it; nothing while none is open. */
export function readWorkoutSnapshot() {
  const bridge = getGptWorkoutBridge();
  if (!bridge?.isOpen) return null;
  const { exercises: entries } = bridge;
  const current = resolveGptExercise(entries, defaultExerciseIndex(bridge) ?? 0);
  return buildGptWorkoutSnapshot({
    ...bridge,
    entries,
    focusedEntryKey: current?.entryKey ?? null,
    lastLogged: findLastLogged(bridge),
    nowMs: Date.now(),
  });
}
