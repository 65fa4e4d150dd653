const EMOM = /(?<!\p{L})(?:emom|(?:every|each)\s+min(?:ute)?|cada\s+min(?:uto)?)(?!\p{L})/iu;
const MINUTE = /\s*[,;:–—(-]*\s*(?<!\p{L})(?=min(?:ute|uto)?\s?\d{1,2}\s*(?:[:=–-]|\s\d))/giu;

/** "EMOM 16 - min 1: 12 cal bike, min 2: 8 burpees, min 3: rest" as a head with a line for each minute. */
export function partMinutes(text: string): string[] {
  const parts = EMOM.test(text) ? text.split(MINUTE).filter((part) => part.trim()) : [];
  return parts.length > 2
    ? parts.map((part) => part.replace(/^(min\p{L}*\s?\d{1,2})\s+(?=\d)/iu, '$1: '))
    : [text];
}
