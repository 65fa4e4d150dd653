const LONGEST_TEXT = 8;

/** The typed text after one more digit or point. */
export function appendNumericKey(text: string, key: string, allowDecimals = true): string {
  if (key === '.' && (!allowDecimals || text.includes('.'))) return text;
  if (text === '0' && key !== '.') return key;
  return text.length >= LONGEST_TEXT ? text : text + key;
}
