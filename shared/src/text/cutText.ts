import { splitGraphemes } from './splitGraphemes.ts';

/** The beginning of a text, at most this long, without half an emoji at its end. */
export function cutText(text: string, most: number): string {
  if (text.length <= most) return text;
  let cut = '';
  // Whatever lies far behind the limit needn't be looked at.
  for (const character of splitGraphemes(text.slice(0, most + 32))) {
    if (cut.length + character.length > most) break;
    cut += character;
  }
  return cut;
}
