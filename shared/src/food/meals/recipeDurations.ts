import { roundTo } from '../../units/numberText.ts';

/** A time that a step of a recipe names. */
export interface RecipeDuration {
  /** With the numbers as they were written. */
  label: string;
  /** The shorter one of "25 to 30 minutes". */
  seconds: number;
  maxSeconds?: number;
}

const GLYPHS: Readonly<Record<string, number>> = {
  '¼': 1 / 4,
  '½': 1 / 2,
  '¾': 3 / 4,
  '⅓': 1 / 3,
  '⅔': 2 / 3,
};

// "1 1/2", "1/2", "1½", "½", "1.5", "1,5" or "1".
const NUMBER = String.raw`(?:\d+\s+)?\d+\/\d+|\d*[¼½¾⅓⅔]|\d+(?:[.,]\d+)?`;
const DURATION = new RegExp(
  String.raw`(${NUMBER})\s*(?:(?:-|–|—|to\b)\s*(${NUMBER})\s*)?-?(hours?|hrs?|minutes?|mins?|seconds?|secs?)\b`,
  'gi',
);

const KINDS = {
  h: { name: 'hr', seconds: 3600 },
  m: { name: 'min', seconds: 60 },
  s: { name: 'sec', seconds: 1 },
};

interface Named {
  low: string;
  high: string | undefined;
  kind: keyof typeof KINDS;
  start: number;
  end: number;
}

/** The times in a step's text, in their order: what a cook may want a timer for. */
export function parseRecipeDurations(text: string | null | undefined): RecipeDuration[] {
  const named = [...(text ?? '').matchAll(DURATION)].map((match): Named => {
    const [whole, low = '', high, unit = ''] = match;
    const kind = unit.charAt(0).toLowerCase() as Named['kind'];
    return { low, high, kind, start: match.index, end: match.index + whole.length };
  });
  const durations: RecipeDuration[] = [];
  for (let index = 0; index < named.length; index += 1) {
    const [one, next] = named.slice(index, index + 2);
    if (!one) break;
    if (next && isHoursAndMinutes(one, next, text ?? '')) {
      const seconds = secondsOf(one.low, 'h') + secondsOf(next.low, 'm');
      durations.push({ label: `${one.low} hr ${next.low} min`, seconds });
      index += 1;
    } else {
      durations.push(toDuration(one));
    }
  }
  return durations;
}

/** "1 hour and 15 minutes". With a comma between them they are two. */
const isHoursAndMinutes = (one: Named, next: Named, text: string) =>
  one.kind === 'h' &&
  next.kind === 'm' &&
  one.high === undefined &&
  next.high === undefined &&
  /^\s*(?:and\s+)?$/i.test(text.slice(one.end, next.start));

function toDuration({ low, high, kind }: Named): RecipeDuration {
  const { name } = KINDS[kind];
  const seconds = secondsOf(low, kind);
  return high === undefined
    ? { label: `${low} ${name}`, seconds }
    : { label: `${low}–${high} ${name}`, seconds, maxSeconds: secondsOf(high, kind) };
}

const secondsOf = (number: string, kind: Named['kind']) => roundTo(valueOf(number) * KINDS[kind].seconds, 0);

function valueOf(number: string): number {
  const glyph = /[¼½¾⅓⅔]/.exec(number)?.[0];
  if (glyph) return Number(number.replace(glyph, '')) + (GLYPHS[glyph] ?? 0);
  const [, whole = '0', upper, lower] = /^(?:(\d+)\s+)?(\d+)\/(\d+)$/.exec(number) ?? [];
  if (upper && lower) return Number(lower) > 0 ? Number(whole) + Number(upper) / Number(lower) : 0;
  return Number(number.replace(',', '.'));
}
