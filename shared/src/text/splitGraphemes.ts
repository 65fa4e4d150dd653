const JOINER = '\u200D';
const EXTENDS_CLUSTER = /^[\p{M}\p{Emoji_Modifier}\u200D]$/u;
const REGIONAL_INDICATOR = /^\p{Regional_Indicator}$/u;

/** The characters that a reader sees: flags, joined emoji, skin tones and accents stay whole. */
export function splitGraphemes(text: string): string[] {
  if (!('Segmenter' in Intl)) return splitGraphemesByCodePoint(text);
  const segmenter = new Intl.Segmenter(undefined, { granularity: 'grapheme' });
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

/** For engines without a segmenter, as on phones. */
export function splitGraphemesByCodePoint(text: string): string[] {
  const clusters: string[] = [];
  for (const character of text) {
    const last = clusters.at(-1);
    const continues =
      last !== undefined &&
      (EXTENDS_CLUSTER.test(character) ||
        last.endsWith(JOINER) ||
        (REGIONAL_INDICATOR.test(character) && REGIONAL_INDICATOR.test(last)));
    if (continues) clusters[clusters.length - 1] = last + character;
    else clusters.push(character);
  }
  return clusters;
}
