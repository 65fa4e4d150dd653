/*
 * Controls the rest timer and the clock of the workout by voice. Each call takes one snapshot of
 * the bridge, checks in it whether the request fits the current state, and only then calls the
 * bridge.
 */
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { resolveGptExercise } from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import { defaultExerciseIndex } from '../../app-state/currentExercise';
import { num } from '../readArgs';
import { unchanged, type WorkoutTool } from './WorkoutTool';

/**
 * One hour. A longer rest is refused, not shortened.
 */
const LONGEST_REST_S = 3600;

const NO_WORKOUT = phrase('No workout is open. Say "Start a workout".');

const restTimer: WorkoutTool = ({ action, seconds }, read) => {
  const bridge = read();
  const isResting = bridge.restTimerEndsAtMs !== null;
  // Comes before the check for an open workout, so a rest that is still running can be ended
  // without one.
  if (action === 'skip') {
    if (!isResting) return unchanged(phrase('No rest is running.'));
    bridge.endRest();
    return { message: phrase('Rest skipped') };
  }
  // A rest is only shown and sounded in a workout.
  if (!bridge.isOpen) throw new VoiceRefusal(NO_WORKOUT);
  const length = Math.round(num(seconds) ?? 0);
  if (length < 1 || length > LONGEST_REST_S) throw new VoiceRefusal(phrase('Say how long to rest.'));
  const time = formatDuration(length);
  // With no rest running, "extend" goes on below and starts a rest of that length.
  if (action === 'extend' && isResting) {
    bridge.extendRest(length);
    return { message: phrase('{time} more rest', { time }) };
  }
  // Ties the rest to the current exercise, or to the first if there is no current one. In an empty
  // workout the key is null.
  const current = resolveGptExercise(bridge.exercises, defaultExerciseIndex(bridge) ?? 1);
  bridge.startRest(length, current?.entryKey ?? null);
  return { message: phrase('Resting for {time}', { time }) };
};

const control: WorkoutTool = ({ action }, read) => {
  const { timerStartedAt, isTimerRunning, ...bridge } = read();
  if (!bridge.isOpen) throw new VoiceRefusal(NO_WORKOUT);
  switch (action) {
    case 'start':
    case 'resume':
      if (isTimerRunning) return unchanged(phrase('The workout is running.'));
      // "Start" and "resume" do the same: whether the clock has ever started decides which call is
      // made, so a paused workout isn't started over.
      if (timerStartedAt) bridge.resumeWorkoutTimer();
      else bridge.startWorkoutTimer();
      return { message: timerStartedAt ? phrase('Workout resumed') : phrase('Workout started') };
    case 'pause':
      if (!isTimerRunning) return unchanged(phrase('The workout is paused.'));
      bridge.pauseWorkoutTimer();
      return { message: phrase('Workout paused') };
    default:
      // Any other action ends up here, so a workout can't be finished by voice through this tool.
      throw new VoiceRefusal(phrase('Press Finish to end your workout.'));
  }
};

export const timerTools = {
  rest_timer: restTimer,
  workout_control: control,
  // Reads and changes nothing itself; it only gives the message.
  get_workout_state: () => ({ message: phrase('The workout as it is now') }),
} satisfies Record<string, WorkoutTool>;
