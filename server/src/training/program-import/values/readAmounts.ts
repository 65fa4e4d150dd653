import type { Reading } from './Reading.ts';
import { inDigits, listNumbers, toNumber } from './numbers.ts';

const BETWEEN = /^\D*(\d+(?:[.,]\d+)?)\D*?(?:\s*[-–—]\s*|\s+(?:to|or|a|al|o)\s+)(\d+(?:[.,]\d+)?)\D*$/i;

/** Of "8-10" both ends. */
export function readSpan(text: string): { low: number; high: number } | undefined {
  const [, first = '', last = ''] = BETWEEN.exec(inDigits(text)) ?? [];
  const [low = 0, high = 0] = [first, last].map(toNumber);
  return first && low < high ? { low, high } : undefined;
}

/** "3 sets", "three times" and "3-4 rounds" */
export function readCount(text: string, { pick }: Pick<Reading, 'pick'>): number | undefined {
  const span = readSpan(text);
  return span ? pick(span.low, span.high) : listNumbers(text)[0];
}

/** "3 times", "do it all again" and "twice more" */
export function readRounds(text: string, reading: Pick<Reading, 'pick'>): number {
  const isAgain = /(?<!\p{L})(?:again|second\s+time|otra\s+vez|segunda\s+vez|de\s+nuevo)(?!\p{L})/iu.test(
    text,
  );
  const isMore = /(?<!\p{L})(?:more|m[aá]s|repeat\s+once|repit\p{L}*\s+una\s+vez)(?!\p{L})/iu.test(text);
  // "Do all four again" is said of four exercises.
  const isCounted = !isAgain || /(?<!\p{L})(?:x|times?|rounds?|veces|vueltas?|rondas?)(?!\p{L})/iu.test(text);
  return ((isCounted ? readCount(text, reading) : undefined) ?? (isAgain ? 2 : 1)) + Number(isMore);
}

const OPEN =
  /amrap|max|m[aá]x|fail|fallo|many|possible|can(?:['’]t|not)?(?!\p{L})|puedas|posible|burn|tod[oa]s/iu;

export interface Reps {
  /** One for each set. Null is as many as one can. */
  each: readonly (number | string | null)[];
  isEachSide?: boolean;
  /** The last one is done as often as one can. */
  isLastOpen?: boolean;
}

/** "10", "8-10", "12, 10, 8", "5/3/1+" and "to failure" */
export function readReps(text: string): Reps {
  const said = inDigits(text);
  const numbers = listNumbers(said);
  const isLastOpen = /\d\s*\+\W*(?:reps?\W*)?$/i.test(said);
  if (numbers.length === 0) return { each: [null] };
  // "1+1" are parts of one.
  if (/\d\s*\+\s*\d/.test(said)) return { each: ['+'] };
  const [, side] = /^(\d+)\s*[lr]?\s*[/+]\s*\1\s*[lr]?$/i.exec(said.trim()) ?? [];
  if (side) return { each: [Number(side)], isEachSide: true };
  const span = readSpan(said);
  if (span && numbers.length === 2 && !/,|\//.test(said)) return { each: [`${span.low}-${span.high}`] };
  const parts = said
    .split(/\s*[,/;]\s*|\s+(?:and|y|then)\s+/i)
    .filter((part) => /\d/.test(part) || OPEN.test(part));
  // "8-6-6-max"
  const steps = said.split(/\s*[-–]\s*/).filter((part) => /\d/.test(part) || OPEN.test(part));
  const listed = steps.length > numbers.length ? steps : numbers.map(String);
  const each = (parts.length > 1 ? parts : numbers.length > 2 ? listed : [said]).flatMap((part) => {
    const own = readSpan(part);
    return own ? `${own.low}-${own.high}` : (listNumbers(part)[0] ?? null);
  });
  return { each, ...(isLastOpen && { isLastOpen }) };
}

const TIME_UNITS: readonly (readonly [RegExp, number])[] = [
  [/^(?:h|hr|hrs|hour|hora)/i, 3600],
  [/^(?:m|')/i, 60],
  [/^(?:s|"|”|″)/i, 1],
];
const TIME_UNIT = String.raw`(?:hrs?|hours?|horas?|h|mins?|minut\p{L}*|m|secs?|seconds?|segs?|segundos?|s|''|"|”|″|'|’|′)(?!\p{L})`;
const TIME = new RegExp(String.raw`(\d+(?:[.,]\d+)?)[\s-]*(${TIME_UNIT})`, 'giu');

const LEAST_SECONDS = 10;
const sizeOf = (unit: string) =>
  unit.startsWith("''")
    ? 1
    : (TIME_UNITS.find(([words]) => words.test(unit.replace(/[’′]/, "'")))?.[1] ?? 60);

/** Nobody is asked whether "60-90 s" are 60 or 90. */
const AT_LEAST = { pick: (low: number) => low };

/** The seconds of "90 s", "1:30", "1'30", "a minute and a half" and "2-3 min". Of a list all of them. */
export function readTimes(text: string, { pick }: Pick<Reading, 'pick'> = AT_LEAST): number[] {
  const said = inDigits(text)
    .replace(
      /(?<!\p{L})half\s+(?:an?\s+)?(?=min|hour)|(?<!\p{L})media\s+(?=hora)|(?<!\p{L})medio\s+(?=min)/iu,
      '0.5 ',
    )
    .replace(/(?<!\p{L})(?:full|whole|good)\s+(?=min|hour|sec)/giu, '')
    .replace(/(?<!\p{L})(?:an?|una?)\s+(?=(?:min|hour|hora|h(?!\p{L})))/iu, '1 ')
    .replace(/^\W*(?=min|hour|hora)/i, '1 ');
  const clock = [...said.matchAll(/(?<!\d)(\d{1,2}):(\d\d)(?::(\d\d))?(?!\d)/g)];
  if (clock.length > 0)
    return clock.map(([, first, second, third]) =>
      third
        ? Number(first) * 3600 + Number(second) * 60 + Number(third)
        : Number(first) * 60 + Number(second),
    );
  // "1'30" and "2 min 30"
  const [, minutes, seconds] =
    /^\D*(\d{1,2})\s*(?:['’′]|min\p{L}*(?=\s+\d\d(?!\d)))\s*(\d{1,2})["”″]?\D*$/u.exec(said) ?? [];
  if (minutes) return [Number(minutes) * 60 + Number(seconds)];
  // "1h30" and "1 hr 15"
  const [, hours, more] =
    /(\d+)\s*(?:h|hrs?|hours?|horas?)\s*(?:and\s+|y\s+)?(\d{1,2})(?![\d:.])\s*(?:m\p{L}*|['’′])?\W*$/iu.exec(
      said,
    ) ?? [];
  if (hours) return [Number(hours) * 3600 + Number(more) * 60];
  const found = [...said.matchAll(TIME)].map(([, amount = '', unit = '']) => ({
    amount: toNumber(amount),
    size: sizeOf(unit),
  }));
  const numbers = listNumbers(said);
  const [first, second] = found;
  // "45/15" are seconds, and "5" are minutes.
  if (!first) return /\d/.test(text) ? numbers.map((one) => (one >= LEAST_SECONDS ? one : one * 60)) : [];
  const half = /(?:and\s+a\s+half|y\s+medi[oa])/i.test(said) ? first.size / 2 : 0;
  const span = readSpan(said.replaceAll(new RegExp(TIME_UNIT, 'giu'), ' '));
  if (span && numbers.length === 2) return [pick(span.low, span.high) * (second ?? first).size];
  if (/,|\//.test(said) && second) return found.map(({ amount, size }) => amount * size);
  // "1 min 30 s" is one time, and "1-2-1 min" are three.
  if (second && second.size < first.size) return [first.amount * first.size + second.amount * second.size];
  return numbers.length > 1 ? numbers.map((one) => one * first.size) : [first.amount * first.size + half];
}

const MOST_LEFT = 4;
const BEFORE_FAILURE = 9;

/** "RPE 8" and "2 reps in the tank", one for each set where there are several. */
export function readEfforts(text: string): number[] {
  // "A 7 out of 10"
  const said = inDigits(text).replaceAll(/(?<=\d)\s*(?:\/|out\s+of|sobre)\s*10(?!\d)/gi, '');
  if (/(?:near|close|almost|casi).*(?:fail|fallo)/i.test(said)) return [BEFORE_FAILURE];
  // "1-2 reps shy of failure"
  const isBefore = /\d.*(?:shy|short|away|from|before|off|antes|del).*(?:fail|fallo)/i.test(said);
  if (/fail|fallo/i.test(said) && !isBefore) return [];
  const span = readSpan(said);
  // Nobody asks for RPE 3, but for three that are left.
  const isLeft =
    !/rpe/i.test(said) &&
    (/rir|reserv|tank|left|rec[aá]mara|sobr|leave|dej|in\s+the/i.test(said) ||
      Math.max(0, ...listNumbers(said)) <= MOST_LEFT);
  const numbers = span && !/,|\//.test(said) ? [isLeft ? span.high : span.low] : listNumbers(said);
  return numbers.map((one) => (isLeft ? 10 - one : one)).filter((one) => one > 0 && one <= 10);
}
