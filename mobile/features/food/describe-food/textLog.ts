/** The longest line of a described meal. */
export const TEXT_LOG_MAX_CHARS = 500;

/** Whether a search reads like a meal that somebody tells: "two eggs", "toast with butter", "pan con mantequilla". */
export function looksLikeMealDescription(text: string): boolean {
  const words = text.trim().split(/\s+/).filter(Boolean);
  if (words.length < 2) return false;
  return (
    /[,;+\d]/.test(text) || words.some((word) => /^(?:and|with|y|con)$/i.test(word)) || words.length >= 4
  );
}

/** Whether a line may name a food at all. */
export function isLoggableLine(line: string): boolean {
  const { length } = line.trim();
  return length >= 2 && length <= TEXT_LOG_MAX_CHARS && /\p{L}/u.test(line);
}

/** The lines of a pasted list, without empty ones. */
export const splitTextLogLines = (text: string): string[] =>
  text
    .split(/\r?\n/)
    .map((line) => line.trim())
    .filter(Boolean);
