/** The longest line of a described meal. */
export const TEXT_LOG_MAX_CHARS = 500;

/** Whether a search reads like a meal that somebody tells: "two eggs", "toast with butter". */
export function looksLikeMealDescription(text: string): boolean {
  const words = text.trim().split(/\s+/).filter(Boolean);
  if (words.length < 2) return false;
  return /[,;+\d]|\b(?:and|with)\b/i.test(text) || words.length >= 4;
}

/** The lines of a pasted list, without empty ones. */
export const splitTextLogLines = (text: string): string[] =>
  text
    .split(/\r?\n/)
    .map((line) => line.trim())
    .filter(Boolean);
