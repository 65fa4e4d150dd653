import { isRecord } from '../utils/isRecord.ts';

/** The sentences in the body of an answer, each once. */
export function messageLinesFromBody(body: unknown): string[] {
  if (typeof body === 'string') return toLines([body]);
  if (!isRecord(body)) return [];
  const errors = body.errors ?? body.Errors;
  const listed = Array.isArray(errors) ? errors : isRecord(errors) ? Object.values(errors) : [];
  return toLines([body.message ?? body.Message, ...listed.flat()]);
}

const toLines = (texts: readonly unknown[]) => [
  ...new Set(texts.flatMap((text) => (typeof text === 'string' && text.trim() ? text.trim() : []))),
];
