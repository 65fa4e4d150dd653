import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { takeBackChange } from '@corvanta/shared/src/training/workout/joining/takeBackChange';
import {
  toFailure,
  type VoiceToolArgs,
  VoiceRefusal,
  type VoiceToolResult,
} from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { findVoiceTool } from '@corvanta/shared/src/voice/tools/voiceTools.table';
import {
  getGptWorkoutBridge,
  type GptWorkoutBridge,
} from '#/features/training/active-workout/workoutVoiceBridge';
import { readWorkoutSnapshot } from '../app-state/readWorkoutSnapshot';
import { str } from './readArgs';
import { exerciseTools } from './workout/exerciseTools';
import { findSpokenExercise } from './workout/findSpokenExercise';
import { setTools } from './workout/setTools';
import { timerTools } from './workout/timerTools';
import type { WorkoutTool } from './workout/WorkoutTool';

/** What a tool has changed, so that this and nothing else can be taken back. */
export interface WorkoutUndo {
  workoutLogId: string | null;
  before: readonly WorkoutDataEntry[];
  after: readonly WorkoutDataEntry[];
  /** The rest that began with it. */
  restTimerEndsAtMs: number | null;
}

export type WorkoutToolResult = VoiceToolResult & { undo?: WorkoutUndo };

const tools: Readonly<Record<string, WorkoutTool>> = { ...setTools, ...exerciseTools, ...timerTools };

const read = (): GptWorkoutBridge => {
  const bridge = getGptWorkoutBridge();
  if (!bridge)
    throw new VoiceRefusal(phrase('The workout screen is not ready yet. Open Train, then try again.'));
  return bridge;
};

/** The exercise that the arguments name. A workout is opened for the first one. */
async function findNamed(tool: string, { name, newName }: VoiceToolArgs) {
  const spoken = str(tool === 'add_exercise' ? name : tool === 'replace_exercise' ? newName : undefined);
  if (!spoken) return undefined;
  const exercise = await findSpokenExercise(spoken);
  if (tool === 'add_exercise' && !read().isOpen) await read().startEmptyWorkout();
  return exercise;
}

/** Carries out a tool on the open workout. It says only what it finds changed afterwards. */
export async function executeGptWorkoutTool(name: string, args: VoiceToolArgs): Promise<WorkoutToolResult> {
  const tool = ownValue(tools, name);
  try {
    if (!tool) throw new VoiceRefusal(phrase('Unknown tool: {name}', { name }));
    const named = await findNamed(name, args);
    const { exercises: before, restTimerEndsAtMs: restBefore } = read();
    const { message, unchanged } = tool(args, read, named);
    const { exercises: after, workoutLogId, restTimerEndsAtMs } = read();
    const state = readWorkoutSnapshot();
    const isUndoable = findVoiceTool(name)?.changesWorkout && !unchanged && before !== after;
    return {
      ok: true,
      message,
      ...(unchanged && { unchanged }),
      ...(state && { state }),
      ...(isUndoable && {
        undo: {
          workoutLogId,
          before,
          after,
          restTimerEndsAtMs: restTimerEndsAtMs === restBefore ? null : restTimerEndsAtMs,
        },
      }),
    };
  } catch (error) {
    const state = readWorkoutSnapshot();
    return { ...toFailure(error, phrase('That did not work.')), ...(state && { state }) };
  }
}

/** Takes a tool's change back. False when the workout is another one by now, or holds nothing of the change. */
export async function restoreWorkout({ workoutLogId, before, after, restTimerEndsAtMs }: WorkoutUndo) {
  const bridge = getGptWorkoutBridge();
  if (!bridge?.isOpen || bridge.workoutLogId !== workoutLogId) return false;
  const restored = takeBackChange(before, after, bridge.exercises);
  if (JSON.stringify(restored) === JSON.stringify(bridge.exercises)) return false;
  bridge.updateEntries(() => restored);
  if (restTimerEndsAtMs !== null && bridge.restTimerEndsAtMs === restTimerEndsAtMs) bridge.endRest();
  await bridge.saveAndSync();
  return true;
}
