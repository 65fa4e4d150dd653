import { isRecord } from '../utils/isRecord.ts';
import { WATCH_RPC_TYPES, type WatchRpcEnvelope, type WatchRpcRequest } from './watchContract.ts';

/** Null for whatever is no request. The version isn't judged here: an older phone still answers a newer watch. */
export function parseWatchRpcEnvelope(value: unknown): WatchRpcEnvelope | null {
  if (!isRecord(value)) return null;
  const { contractVersion, rpc } = value;
  return typeof contractVersion === 'number' && isRequest(rpc) ? { contractVersion, rpc } : null;
}

const isRequest = (rpc: unknown): rpc is WatchRpcRequest =>
  isRecord(rpc) &&
  typeof rpc.actionId === 'string' &&
  rpc.actionId !== '' &&
  WATCH_RPC_TYPES.some((type) => type === rpc.type);
