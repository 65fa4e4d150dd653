import type { Mark } from '../marks/tags.ts';

/** "10 times, hold each one for 5 seconds" */
export const HELD =
  /(?<!\p{L})(?:hold|holding|pause|aguant\p{L}*|mant[eé]n\p{L}*|sost[eé]n\p{L}*|contracciones)(?!\p{L})[^.;·]{0,25}$/iu;

/** "Hold for 5 s", said of each repetition */
export const isHold = (text: string, { tag, start, end }: Mark): boolean =>
  tag === 'time' &&
  (HELD.test(text.slice(0, start)) ||
    (PRESSED.test(text.slice(0, start)) && TIMES_BEHIND.test(text.slice(end))));
/** "Squeeze a cushion between your knees for 5 seconds, 10 times" */
const PRESSED =
  /(?<!\p{L})(?:squeez|press|push|tighten|clench|lift|rais|pull|tuck|aprieta|empuja|contrae|levanta)\p{L}*(?!-)(?!\p{L})[^.;·]*\s(?:for|durante)\s+$/iu;
const TIMES_BEHIND = /^[\s,.]*(?:x\s*)?(?:\d+|\p{L}+)\s*(?:x|times|reps|veces)(?!\p{L})/iu;

/** "10 x 5 sec hold" and "3x5, 3 seconds down" */
export const HELD_BEHIND =
  /^\s+(?:holds?|pauses?|squeezes?|(?:on\s+the\s+way\s+)?(?:down|up)|bajando|subiendo)(?!\p{L})/iu;
