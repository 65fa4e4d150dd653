import { isRecord } from '../utils/isRecord.ts';

/** What a notification tells besides its type: as text from the server, as a record from the device itself. */
export function readMetadata(metadata: unknown): Record<string, unknown> {
  if (typeof metadata !== 'string') return isRecord(metadata) ? metadata : {};
  try {
    return readMetadata(JSON.parse(metadata));
  } catch {
    return {};
  }
}
