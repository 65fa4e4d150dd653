import type { WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';

const MOST_ACTIONS = 256;

/**
 * Remembers what the watch has had done, since it sends a request again when the answer got lost. Only what succeeded is
 * remembered: a repeat of a failure is another try, and one that comes meanwhile waits for the same answer.
 */
export function createActionMemory() {
  const done = new Set<string>();
  const running = new Map<string, Promise<WatchRpcResult>>();

  async function carryOut(actionId: string, act: () => Promise<WatchRpcResult>) {
    try {
      const result = await act();
      if (result.ok) done.add(actionId);
      const [oldest = ''] = done;
      if (done.size > MOST_ACTIONS) done.delete(oldest);
      return result;
    } finally {
      running.delete(actionId);
    }
  }

  return {
    once(actionId: string, act: () => Promise<WatchRpcResult>): Promise<WatchRpcResult> {
      if (done.has(actionId)) return Promise.resolve({ ok: true, reason: 'duplicate' });
      const result = running.get(actionId) ?? carryOut(actionId, act);
      running.set(actionId, result);
      return result;
    },
    forget: () => done.clear(),
  };
}
