import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { VoiceToolArgs } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import type { GptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';

export interface WorkoutAnswer {
  message: Phrase;
  /** Nothing had to change. */
  unchanged?: boolean;
}

/**
 * Reads the open workout anew with `read` after each change, and says what it finds then. It never waits, so that nothing
 * typed by hand gets between its changes. `named` is the exercise that the arguments name, for tools that bring one.
 */
export type WorkoutTool = (
  args: VoiceToolArgs,
  read: () => GptWorkoutBridge,
  named?: Exercise,
) => WorkoutAnswer;

export const unchanged = (message: Phrase): WorkoutAnswer => ({ message, unchanged: true });
