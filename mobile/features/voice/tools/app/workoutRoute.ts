import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { UndoJournal } from '@corvanta/shared/src/voice/tools/undoJournal';
import type {
  VoiceToolArgs,
  VoiceToolResult,
  VoiceToolTurn,
} from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { findVoiceTool } from '@corvanta/shared/src/voice/tools/voiceTools.table';
import type { ExecutorDeps } from '../ExecutorDeps';
import { str } from '../readArgs';

const NOT_READY: VoiceToolResult = {
  ok: false,
  message: phrase('The workout screen is not ready yet. Open Train, then try again.'),
};

const LANDING = ['log_set', 'complete_set'];

/** A tool of the open workout, with its receipt and what takes it back. */
export async function runWorkoutTool(
  { workout, follow }: ExecutorDeps,
  journal: UndoJournal,
  name: string,
  given: VoiceToolArgs,
  turn?: VoiceToolTurn,
): Promise<VoiceToolResult> {
  if (!(await workout.available())) return NOT_READY;
  const tool = findVoiceTool(name);
  const named =
    name === 'log_set' && given.exercise === undefined && turn?.heard
      ? workout.exerciseNamed(turn.heard)
      : null;
  if (!tool?.isReadOnly) follow('workout');
  const {
    undo,
    state: _state,
    ...result
  } = await workout.execute(name, named ? { ...given, exercise: named } : given);
  if (!result.ok || result.unchanged || tool?.isReadOnly) return result;
  if (undo) journal.push({ kind: 'workout', label: result.message, undo: () => workout.restore(undo) });
  return {
    ...result,
    ...(tool?.receipt && { receipt: tool.receipt }),
    ...(LANDING.includes(name) && { landed: true }),
  };
}

export async function startWorkout(
  deps: ExecutorDeps,
  journal: UndoJournal,
  args: VoiceToolArgs,
): Promise<VoiceToolResult> {
  const { workout, navigate } = deps;
  if (!(await workout.available())) return NOT_READY;
  if (workout.started()) return { ok: false, message: phrase('A workout is already in progress.') };
  const routine = str(args.routine);
  if (!routine) {
    navigate('workout');
    if (workout.loaded()) return runWorkoutTool(deps, journal, 'workout_control', { action: 'start' });
    await workout.startEmpty();
    return { ok: true, message: phrase('Workout started. Add an exercise by name'), receipt: 'workout' };
  }
  if (workout.loaded()) {
    const message = phrase('There is already a workout loaded. Start it, or clear it first.');
    return { ok: false, message };
  }
  const title = await workout.startRoutine(routine);
  if (title === null)
    return { ok: false, message: phrase('You have no routine called "{routine}".', { routine }) };
  navigate('workout');
  return { ok: true, message: phrase('Started {title}', { title }), receipt: 'workout' };
}
