import type { Once } from '@corvanta/shared/src/api/client';
import { generateVaviMagicImages as callServer } from '@corvanta/shared/src/api/client/generateVaviMagicImages.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';

/** Making pictures may take minutes. */
const TIMEOUT_MS = 300_000;

const GARMIN_AI_CONSENT_REQUIRED = 'garmin_ai_consent_required';
const FITNESS_ACTIVITY_REQUIRED = 'fitness_activity_required';

/** What the pictures are about, by the server's own records. */
export type MagicSubject =
  | { subject: 'workout'; workoutId: string }
  | { subject: 'activity'; fitnessActivityId: string };

export type MagicRequest = MagicSubject & { photoBase64: string; routeImageBase64: string | null };

export interface MagicImage {
  imageUrl: string;
}

export async function generateVaviMagicImages(request: MagicRequest, once: Once): Promise<MagicImage[]> {
  const { data } = await callServer(request, { timeoutMs: TIMEOUT_MS, once });
  return (data ?? []).flatMap(({ fileUrl }) => (fileUrl ? { imageUrl: fileUrl } : []));
}

/** Whether the server has refused for this reason. Older ones list their codes. */
function isRefusedFor(code: string, failure: unknown): boolean {
  const { data, errors } = toRecord(toRecord(failure).error);
  return toRecord(data).code === code || (Array.isArray(errors) && errors.includes(code));
}

export const isGarminAiConsentRequired = (failure: unknown) =>
  isRefusedFor(GARMIN_AI_CONSENT_REQUIRED, failure);

export const isActivityStillSaving = (failure: unknown) => isRefusedFor(FITNESS_ACTIVITY_REQUIRED, failure);

/** The failure's own words, or else `fallback`. */
export function errorMessage(failure: unknown, fallback: string): string {
  const { error, message } = toRecord(failure);
  const words = [toRecord(error).message, error, message].filter((text) => typeof text === 'string');
  return words.map((text) => text.trim()).find(Boolean) ?? fallback;
}
