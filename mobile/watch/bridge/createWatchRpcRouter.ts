import { parseWatchRpcEnvelope } from '@corvanta/shared/src/watch/parseWatchRpcEnvelope';
import {
  WATCH_CONTRACT_VERSION,
  type WatchRpcRequest,
  type WatchRpcResult,
  type WatchRpcType,
} from '@corvanta/shared/src/watch/watchContract';
import type { createActionMemory } from './createActionMemory';

export type WatchRpcHandler = (request: WatchRpcRequest) => WatchRpcResult | Promise<WatchRpcResult>;
export type WatchRpcHandlers = Record<Exclude<WatchRpcType, 'requestSnapshot'>, WatchRpcHandler>;

export interface WatchRouterConfig {
  handlers: WatchRpcHandlers;
  memory: ReturnType<typeof createActionMemory>;
  /** With `isWanted` it is sent although the watch should have it. */
  publishSnapshot: (options?: { isWanted: boolean }) => void;
  /** The watch has moved the workout on. */
  onWorkoutActionApplied: () => void;
  onError: (error: unknown, tag: string) => void;
}

const APPLIED_TO_WORKOUT: readonly WatchRpcType[] = [
  'completeSet',
  'skipExercise',
  'startWorkout',
  'finishWorkout',
];

/** Does what the watch asks for. `handle` takes a message's text and never rejects: every failure is an answer. */
export function createWatchRpcRouter(config: WatchRouterConfig) {
  const { handlers, memory, publishSnapshot, onWorkoutActionApplied, onError } = config;

  /** What is stored is done. Telling of it may fail, and the watch mustn't ask for it again. */
  function tell(work: () => void, tag: string) {
    try {
      work();
    } catch (error) {
      onError(error, tag);
    }
  }

  async function carryOut(type: Exclude<WatchRpcType, 'requestSnapshot'>, request: WatchRpcRequest) {
    const tag = `watch-rpc:${type}`;
    try {
      const result = await handlers[type](request);
      if (!result.ok) return result;
      if (result.reason !== 'no-op' && APPLIED_TO_WORKOUT.includes(type)) tell(onWorkoutActionApplied, tag);
      if (type !== 'heartRate') tell(publishSnapshot, tag);
      return result;
    } catch (error) {
      onError(error, tag);
      return { ok: false, reason: 'handler-error' };
    }
  }

  return {
    async handle(text: string): Promise<WatchRpcResult> {
      let message: unknown;
      try {
        message = JSON.parse(text);
      } catch {
        return { ok: false, reason: 'invalid-json' };
      }
      const envelope = parseWatchRpcEnvelope(message);
      if (!envelope) return { ok: false, reason: 'invalid-envelope' };
      const { contractVersion, rpc } = envelope;
      const { type, actionId } = rpc;
      const isKnownVersion = contractVersion === WATCH_CONTRACT_VERSION;
      if (type === 'requestSnapshot') {
        tell(() => publishSnapshot({ isWanted: true }), `watch-rpc:${type}`);
        return isKnownVersion ? { ok: true } : { ok: true, reason: 'version-mismatch' };
      }
      if (!isKnownVersion) return { ok: false, reason: 'version-mismatch' };
      // Beats come every second. Remembered, they would push out what must not be done twice.
      return type === 'heartRate' ? carryOut(type, rpc) : memory.once(actionId, () => carryOut(type, rpc));
    },
  };
}
