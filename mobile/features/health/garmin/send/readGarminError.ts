import { garminErrorCodeEnum } from '@corvanta/shared/src/api/valueSets/garminErrorCodeEnum.generated';
import type { GarminError } from '@corvanta/shared/src/health/GarminSend';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';

/** Why the server refused to send something. Null for a failure that tells nothing of it. */
export function readGarminError(failure: unknown): GarminError | null {
  const body = toRecord(toRecord(failure).error);
  const errors = Array.isArray(body.errors) ? body.errors : [];
  return [body.data, body, ...errors].find(isGarminError) ?? null;
}

const isGarminError = (value: unknown): value is GarminError =>
  Object.values(garminErrorCodeEnum).some((code) => code === toRecord(value).code);
