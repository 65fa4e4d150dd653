import { safeConvert } from '@corvanta/shared/src/training/measurements/safeConvert';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import {
  isVoiceDestination,
  VOICE_DESTINATIONS,
} from '@corvanta/shared/src/voice/tools/voiceDestinations.table';
import {
  type FoodQuestion,
  toFailure,
  type VoiceToolArgs,
  type VoiceToolResult,
  type VoiceToolTurn,
} from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { findVoiceTool } from '@corvanta/shared/src/voice/tools/voiceTools.table';
import { createUndoJournal } from '@corvanta/shared/src/voice/tools/undoJournal';
import type { ExecutorDeps } from './ExecutorDeps';
import { logBodyWeight, logGoal, logWater } from './app/quickLogs';
import { createFoodTools } from './app/foodTools';
import { runWorkoutTool, startWorkout } from './app/workoutRoute';

export interface AppToolExecutor {
  execute: (name: string, args: VoiceToolArgs, turn?: VoiceToolTurn) => Promise<VoiceToolResult>;
  /** A conversation begins: food work of the one before doesn't land any more. */
  reset: () => void;
  /** Forgets everything that belongs to the person. */
  forget: () => void;
  readonly undoDepth: number;
  /** What the last food leaves open. */
  readonly foodQuestion: FoodQuestion | null;
  /** What was weighed in a moment ago, with the last change, in the person's unit. */
  readonly justWeighed: number | null;
}

/** Carries out every tool call, whoever made it. It never rejects: a refusal is a result that says why. */
export function createAppToolExecutor(deps: ExecutorDeps): AppToolExecutor {
  const journal = createUndoJournal();
  const food = createFoodTools(deps, journal);

  async function run(name: string, args: VoiceToolArgs, turn?: VoiceToolTurn): Promise<VoiceToolResult> {
    const tool = findVoiceTool(name);
    if (tool?.by === 'workout') return runWorkoutTool(deps, journal, name, args, turn);
    if (tool?.by === 'tray') return food.runTrayTool(name, args, turn);
    switch (name) {
      case 'add_food':
        return food.add(args, turn);
      case 'change_food':
        return food.change(args, turn);
      case 'log_water':
        return logWater(deps, journal, args);
      case 'log_goal':
        return logGoal(deps, journal, args);
      case 'log_body_weight':
        return logBodyWeight(deps, journal, args);
      case 'start_workout':
        return startWorkout(deps, journal, args);
      case 'open_screen':
        return openScreen(deps, args);
      case 'undo_last':
        return undoLast();
      case 'stop_listening':
        return { ok: true, message: phrase('Stopped listening'), control: 'stop' };
      case 'get_app_state':
        return { ok: true, message: phrase('Current app state attached.') };
      default:
        return { ok: false, message: phrase('Unknown tool: {name}', { name }) };
    }
  }

  /** What can't be taken back now may be later: the entry stays. */
  async function undoLast(): Promise<VoiceToolResult> {
    const entry = journal.pop();
    if (!entry) return { ok: false, message: phrase('There is nothing to undo.') };
    try {
      if (await entry.undo()) {
        return { ok: true, message: phrase('Undone: {label}', { label: entry.label }), receipt: 'undo' };
      }
      return { ok: false, message: phrase('That has been changed since: {label}', { label: entry.label }) };
    } catch (error) {
      journal.push(entry);
      return toFailure(error, phrase('That could not be undone.'));
    }
  }

  return {
    async execute(name, args, turn) {
      try {
        const result = await run(name, args, turn);
        return { state: deps.state(), ...result };
      } catch (error) {
        return { state: deps.state(), ...toFailure(error, phrase('That did not work.')) };
      }
    },
    reset: () => food.reset(),
    forget() {
      journal.clear();
      food.reset();
    },
    get undoDepth() {
      return journal.size;
    },
    get foodQuestion() {
      return food.question();
    },
    get justWeighed() {
      const { kilograms } = journal.justWeighed(Date.now()) ?? {};
      if (kilograms === undefined) return null;
      return roundTo(safeConvert(kilograms, 'kg', deps.measurementSystem() === 'imperial' ? 'lb' : 'kg'), 1);
    },
  };
}

function openScreen({ navigate }: ExecutorDeps, { destination }: VoiceToolArgs): VoiceToolResult {
  if (!isVoiceDestination(destination)) return { ok: false, message: phrase('Unknown screen.') };
  const { label } = VOICE_DESTINATIONS[destination];
  return navigate(destination)
    ? { ok: true, message: phrase('Opened {place}', { place: label }), receipt: 'navigate' }
    : { ok: false, message: phrase('Could not open {place} right now.', { place: label }) };
}
