/*
 * Shapes a reason into the answer for a request not done.
 */
import type { WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';

export const refuse = (reason: string): WatchRpcResult => ({ ok: false, reason });
