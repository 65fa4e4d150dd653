import { GARMIN_AI_NOTICE } from '@corvanta/shared/src/health/garminAiNotice';

/** An answer of the assistant, and the notice in it, which is shown apart. */
export function splitGarminAiNotice(text = ''): { body: string; notice?: string } {
  const start = text.lastIndexOf(GARMIN_AI_NOTICE);
  if (start < 0) return { body: text };
  const rest = text.slice(start + GARMIN_AI_NOTICE.length);
  return { body: `${text.slice(0, start)}${rest}`.trim(), notice: GARMIN_AI_NOTICE };
}
