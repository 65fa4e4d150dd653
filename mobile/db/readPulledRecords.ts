import { parseJsonSafely } from './rowFunctions';
import { dedupeKeepLastByKey } from './dedupeKeepLastByKey';

interface PulledRecord {
  updatedAt?: string | null;
  payloadJson?: string | null;
}

/** What a pull brought, each record with its server version. Of several with one id the last counts. */
export function readPulledRecords<Payload extends { serverUpdatedAt?: string | null }>(
  pulled: readonly PulledRecord[],
  idOf: (payload: Payload) => string | null | undefined,
): Payload[] {
  const payloads = pulled.flatMap(({ updatedAt, payloadJson }) => {
    const payload = parseJsonSafely<Payload>(payloadJson);
    return payload ? { ...payload, serverUpdatedAt: updatedAt ?? payload.serverUpdatedAt ?? null } : [];
  });
  return dedupeKeepLastByKey(payloads, idOf);
}
