/*
 * Cuts one written line of a training plan into typed parts, from left to right. splitLine walks
 * along the line and readPart names the piece at each place: the first character picks one of the
 * three tables in FORMS, and the first pattern that matches there and whose reader gives a meaning
 * wins. Readers also get the parts already read, so the same text can be a rest, a remark or an
 * amount, depending on what stands before it. Order within a table matters: a narrow form has to
 * stand above a broader one that would take the same text.
 */
import { STEP_EACH_TIME } from './stepPatterns.ts';
import {
  BETWEEN,
  BUILD_UP,
  EFFORT,
  EFFORTS,
  END,
  GOAL,
  HAND,
  HOLD,
  LIMB,
  PAUSE,
  REST_BEHIND,
  SHORT_TIME,
  SPEED,
  toNumber,
  WAY_BETWEEN,
  WITH,
} from './linePatterns.ts';
import { toUnit, type Unit, UNIT } from './lineUnits.ts';
import { isAmount, isBare, isMark, isWeight, type Meaning, type Part } from './Part.ts';
import { type Groups, readLongPause, readMoving } from './pauses.ts';

/**
 * A pattern with its reader. The reader gets the match, whose entry 0 is the whole text, hence the
 * leading commas where readers unpack it. It also gets the parts to the left, nearest last.
 * Returning null means "not this, here", and the next form is tried.
 */
type Form = readonly [RegExp, (groups: Groups, before: readonly Part[]) => Meaning | null];

/** What was tried at one place costs nothing at the next: each piece of the line is read once. */
export function splitLine(line: string): Part[] {
  // This same array is handed to readPart as `before`, so a reader can judge by what stands to the
  // left but not by later parts. What lies to the right can be checked only by lookaheads in the
  // patterns.
  const parts: Part[] = [];
  // The header has no step, so each pass must move `at` itself. A form that gave a meaning for an
  // empty match would leave `at` in place and loop forever, so a new pattern has to consume at
  // least one character. An empty line gives an empty list.
  for (let at = 0; at < line.length;) {
    // Spaces make no part of their own. Whether two parts touch can still be told by comparing the
    // `end` of one with the `start` of the next.
    if (/\s/.test(line[at] ?? '')) {
      at += 1;
      continue;
    }
    const part = readPart(line, at, parts);
    // Pushed before the next piece is read, because many readers look at `before.at(-1)` as the
    // direct neighbour. A comma or bracket counts as a neighbour too, since it is kept as a mark.
    parts.push(part);
    at = part.end;
  }
  return parts;
}

/**
 * Gives a part for each place it is asked about, falling back to a one-character mark. FORMS and
 * the limits it uses are constants declared further down, so this can run only after the module
 * has finished loading.
 */
function readPart(line: string, at: number, before: readonly Part[]): Part {
  // One character decides the table, so a form must be listed under each kind of character it can
  // begin with. That is why "1RM 140" has its form among the numbers and "TM 140" among the words,
  // and why STEP_EACH_TIME stands in all three tables.
  const forms = /\d/.test(line[at] ?? '')
    ? FORMS.number
    : /\p{L}/u.test(line[at] ?? '')
      ? FORMS.word
      : FORMS.sign;
  // A refusal by a reader is not the end: "3-1-1-0" after "3x8 " is a tempo, but with no
  // repetitions before it the tempo reader returns null, and the list form further down can take
  // it as 3, 1, 1, 0.
  for (const [pattern, read] of forms) {
    // The patterns are sticky, so they match at exactly this index and do not search ahead. They
    // are also shared between calls and keep the index of their last success, so without this line
    // a match would be tried at a stale place.
    pattern.lastIndex = at;
    // The whole line is searched rather than a slice from `at`, because some patterns look behind,
    // such as the one that refuses "10/10" right after a slash. It also keeps `start` and `end` as
    // offsets into the full line.
    const match = pattern.exec(line);
    const meaning = match && read(match, before);
    // Text checked by a lookahead is not counted, so it is read next as a part of its own:
    // "Weight: 60 kg" ends here just before the 6. Without a match `end` equals `at`, but then
    // there is no meaning either and the value goes unused.
    const end = at + (match?.[0].length ?? 0);
    // A rest is given to readMoving together with the place where its match stopped, and fields
    // from there replace those of the same name in the meaning. No `end` is set here, so it comes
    // from the spread objects, and splitLine goes on from it.
    if (meaning?.is === 'rest') return { ...meaning, ...readMoving(line, end), start: at };
    if (meaning) return { ...meaning, start: at, end };
  }
  // Reached by signs such as a comma or a bracket that no form claims. Digits and letters do not
  // get here, because the last number form accepts a plain number and the last word form accepts a
  // single letter. Taking one character guarantees that splitLine moves on.
  return { is: 'mark', sign: line[at] ?? '', start: at, end: at + 1 };
}

/**
 * The captured unit text serves only as a flag. "TM 140 lbs" fills the third argument and gives
 * "lb", while "TM 140" fills neither and leaves the unit null, so that it stays known that none
 * was written.
 */
const toTrainingMax = (value?: string, kilos?: string, pounds?: string): Meaning => ({
  is: 'trainingMax',
  value: toNumber(value),
  unit: kilos ? 'kg' : pounds ? 'lb' : null,
});

/**
 * Looks through everything before, not just at the neighbour. The x in "3x8" is enough, and so is
 * an amount in sets or reps, but a bare number or a list such as "5-3-1" is not. Readers use it to
 * tell a note on a set already given from the figures of the set itself.
 */
const hasReps = (before: readonly Part[]) =>
  before.some(
    (part) => part.is === 'x' || (part.is === 'amount' && (part.unit === 'reps' || part.unit === 'sets')),
  );
/** Whether it is a time or a distance. */
const isMeasured = (part: Part | undefined) =>
  isAmount(part) && ['s', 'min', 'h', 'm', 'metres', 'km', 'mi', 'yd', 'ft'].includes(part.unit ?? '');
/**
 * A word is what the more specific forms have left over, which is usually the name of the
 * exercise, or a pair such as "90/90" before a letter. Its position does not matter, so words
 * after the figures count as well.
 */
const isNamed = (before: readonly Part[]) => before.some(({ is }) => is === 'word');
/** "3x30s hold" is held for so long. */
const isAimed = (before: readonly Part[]) => ['x', 'of'].includes(before.at(-1)?.is ?? '');
/**
 * In "3x10, 2 s hold" the hold follows a comma and becomes a remark. Directly behind an x or "of"
 * this returns null, so the time stays free for the amount forms further down and is kept as the
 * target of the set.
 */
const readRemark = (_groups: Groups, before: readonly Part[]): Meaning | null =>
  hasReps(before) && !isAimed(before) ? { is: 'remark' } : null;
/** "8x400 m at 1:35" is run in that time. */
const readGoal = (_groups: Groups, before: readonly Part[]): Meaning | null =>
  isMeasured(before.at(-1)) ? { is: 'remark' } : null;
/**
 * Takes the conversion as an argument so that one reader serves both scales. For "RIR 2, 1, 0" the
 * function is 10 minus the reserve, which gives `each` as 8, 9, 10 and `rpe` as 8; for RPE the
 * numbers pass unchanged.
 */
const readEfforts =
  (toRpe: (written: number) => number) =>
  ([, list = '']: Groups): Meaning | null => {
    // Relies on the first capturing group of the pattern holding the whole list. Halves are
    // matched with a point, so "7.5" stays one number, and the order written is kept.
    const each = (list.match(/\d+(?:\.5)?/g) ?? []).map((one) => toRpe(Number(one)));
    // The first number stands for the whole list in `rpe`, and the others are found only in
    // `each`. With no number at all `rpe` is 0.
    return { is: 'effort', rpe: each[0] ?? 0, each };
  };
/**
 * Repetitions in reserve count down from ten, so "2 RIR" gives 8. The patterns capture just the
 * first digit of a range, so "1-2 RIR" is taken as 1 and gives 9, the harder end.
 */
const readReserve = ([, reserve]: Groups): Meaning | null => ({ is: 'effort', rpe: 10 - toNumber(reserve) });

/** "62,5" is one number, and "12,10" and "80,85,90%" are several. */
const NUMBER = String.raw`\d{1,4}(?:\.\d{1,2}(?!\d)|(?<!\d,\d{1,3}),\d{1,2}(?=\s*(?:kg|kilo|lb|pound|libra|%|km\b))|(?<=[2-9]\d|1\d\d),[05](?![\d,]))?`;

/** "4x8 - 80" ends with the weight, "4x8 - 60s" with the rest, and "4x8 - 12" with the most repetitions. */
function readRange([, from, gap = '', to, open, ...units]: Groups, before: readonly Part[]): Meaning | null {
  // Everything after the fourth group belongs to UNIT. This works because NUMBER has no capturing
  // group; adding one there would shift all these positions. The unit is written once, behind the
  // second number, and holds for both ends if the range is accepted.
  const [low, high, unit] = [toNumber(from), toNumber(to), toUnit(units)];
  const isBehindX = isAimed(before);
  // Spaces round the dash make a separator more likely, so the limit is tighter. "4x8 - 80" has a
  // limit of max(20, 24) = 24 and is too wide, while "4x5 - 15" stays under 20 and is a range.
  // Without spaces the limit is five times the lower number: "4x2-10" still passes, since 10 is
  // not above 10.
  const isWide = /\s/.test(gap) ? high >= Math.max(20, 3 * low) : high > 5 * low;
  // Behind an x the unit may belong to the second number alone. A weight does so at any size, as
  // in "4x8-10 kg". Seconds do from three times the lower number: "3x20-30 s" stays a range, as 30
  // is below 60. Minutes do when the lower number is above 3, so "3x2-3 min" stays a range too.
  const isOther =
    isBehindX && (isWeight(unit) || (unit === 's' && high >= 3 * low) || (unit === 'min' && low > 3));
  // A falling or equal pair such as "10-8" is refused as well. After a refusal the next form reads
  // the first number alone, and the dash and the second number are read in later rounds of
  // splitLine.
  return high > low && !(isBehindX && isWide) && !isOther
    ? { is: 'amount', low, high, isOpen: Boolean(open), unit }
    : null;
}

/**
 * The flags ignore case, allow `\p{L}` and pin the match to `lastIndex`, on which readPart
 * depends. This runs while FORMS is being built, so the pieces put into the patterns and the
 * readers passed by name must be declared above FORMS; what is used only inside a reader's body
 * may come later.
 */
const toForms = (forms: readonly (readonly [string, Form[1]])[]): readonly Form[] =>
  forms.map(([source, read]) => [new RegExp(source, 'iuy'), read]);

/**
 * A null `high` marks a single number and not a range. Callers convert first and add what differs
 * by spreading: "1:35" becomes 60 + 35 = 95 with unit "s", and "Reps: 8-10" puts 10 over the null.
 */
const toAmount = (low: number, unit: Unit | null): Meaning & { is: 'amount' } => ({
  is: 'amount',
  low,
  high: null,
  isOpen: false,
  unit,
});

/** "3x8 rest 90 s" says nothing of 8 minutes, and "20 min jog" nothing of a rest. */
const readRestBehind = (groups: Groups, before: readonly Part[]): Meaning | null => {
  // Jogging or walking counts as a rest only between efforts, so "8x400 m, 2 min jog" can be one
  // thanks to the x before it. Without such a word the text passes this test at once.
  const isRest = !/jog|walk|trote|caminando/i.test(groups[0] ?? '') || hasReps(before);
  // The numbers 2, 4 and 6 are positions in the joined pattern, and one of those groups must have
  // caught something. Both forms that use this reader put no capturing group in front of PAUSE,
  // and a new one would break the count. Directly behind an x the time is the target of the set,
  // not a rest.
  return isRest && (groups[2] ?? groups[4] ?? groups[6]) && !isAimed(before) ? readLongPause(groups) : null;
};

/**
 * The position gives the repetitions: index + 1 makes a single 1, a double 2 and a triple 3, so
 * the order must stay. Callers lower the case first, since the patterns also accept "Triple".
 */
const SINGLES = ['single', 'double', 'triple'];
/** "5-3-1, build to a heavy single" says it of the last set. */
function toHeavy(reps: number, before: readonly Part[]): Meaning {
  // Commas, dashes and opening brackets are skipped, so that the set in front of "5x3, build to a
  // heavy triple" is still found behind its comma.
  const last = before.findLast((part) => !isMark(part, ',-('));
  // A list counts by its last entry and a bare amount by its lower number. Anything else, or
  // nothing before, gives a value that equals no number, so the heavy set is then taken as new.
  const known = last?.is === 'list' ? last.reps.at(-1) : isBare(last) && last.low;
  // After "5x3" a heavy triple compares 3 with 3 and only describes that set, so it becomes a
  // remark. A heavy single compares 3 with 1 and becomes a set of its own with one repetition.
  return known === reps ? { is: 'remark' } : { is: 'heavy', reps };
}

/** In the order in which they are tried at a place that begins so. */
const FORMS = {
  number: toForms([
    [String.raw`${PAUSE}${REST_BEHIND}`, readRestBehind],
    [String.raw`${SHORT_TIME}[\s-]+(?:de\s+)?${HOLD}`, readRemark],
    [STEP_EACH_TIME.source, () => ({ is: 'remark' })],
    [
      String.raw`1\s?rm\s*[:=]?\s*(\d{2,3}(?:[.,]\d)?)\s*(?:(kgs?)|(lbs?))?${END}(?!\s*x)`,
      ([, value, kilos, pounds]) => toTrainingMax(value, kilos, pounds),
    ],
    [String.raw`\d{1,2}\s*km?\s+(?:race\s+)?pace${END}`, () => ({ is: 'remark' })],
    [SPEED, () => ({ is: 'remark' })],
    [WAY_BETWEEN, readRemark],
    [String.raw`${EFFORT}\s*rpe${END}(?!\s*:?\s*\d)`, ([, rpe]) => ({ is: 'effort', rpe: toNumber(rpe) })],
    [
      String.raw`(\d)(?:\s*-\s*\d)?\s*(?:rir|(?:reps?\s+)?in\s+(?:reserve|the\s+tank)|reps?\s+left|(?:reps?\s+)?en\s+(?:reserva|rec[aá]mara))${END}(?!\s*:?\s*\d)`,
      readReserve,
    ],
    // "3-1-1-0" and "31X1"
    [
      String.raw`\d-[\dx]-[\dx]-[\dx](?![\d-])|[2-6][0-5]x[0-5](?![\dx])|[1-6][0-5][0-6][0-5](?![\d.,:]|\s*\p{L})`,
      ([tempo = ''], before) =>
        !tempo.includes('x') && hasReps(before) && !isAimed(before) ? { is: 'tempo', tempo } : null,
    ],
    [
      String.raw`(\d{1,2}):(\d\d)(?![\d:])`,
      ([, minutes, seconds]) => toAmount(Number(minutes) * 60 + Number(seconds), 's'),
    ],
    // A stretch, and not ninety for each side
    [String.raw`90\/90(?=\s+\p{L})`, () => ({ is: 'word' })],
    [
      String.raw`(?<!\/\s*)(\d{1,3})\/\1(?![\d\/]|[.,]\d|\s*(?:x|kg|lb|%))`,
      ([, reps]) => ({ ...toAmount(Number(reps), null), isEachSide: true }),
    ],
    [
      String.raw`(\d{1,2})\s*(?:heavy\s+)?(single|double|triple)s${END}`,
      ([, sets, word = '']) => ({
        is: 'heavy',
        reps: SINGLES.indexOf(word.toLowerCase()) + 1,
        sets: Number(sets),
      }),
    ],
    // "21/15 rows"
    [
      String.raw`\d{2}\/\d{2}(?=\s+\p{L})`,
      (_groups, before) => (before.length === 0 ? { is: 'word' } : null),
    ],
    // "3x per day"
    [
      String.raw`\d{1,2}\s*(?:(?:x|times|veces)?\s*(?:per|a|\/|al?|por)|x|times)\s*(?:day|week|d[ií]a|semana)${END}`,
      () => ({ is: 'remark' }),
    ],
    // "95% FTP" is no weight.
    [
      String.raw`\d+(?:\s*-\s*\d+)?\s*%\s*(?:(?:of|del?)\s+)?(?:(?:your|my|the|tu|la)\s+)?(?:ftp|l?thr|max\s*hr|mhr|hr(?:\s*max)?|fc(?:\s*m[aá]x)?|vo2\s*max|mas|vam|effort|esfuerzo)${END}`,
      () => ({ is: 'remark' }),
    ],
    // "95% of snatch" is a share of another lift.
    [
      String.raw`\d+(?:-\d+)?\s*%\s*(?:of|del?)\s+(?!(?:(?:the|your|my|tu|mi|su|el)\s*)?(?:1\s?rm|rm|max|tm|training|m[aá]x|top|that|it|serie))\p{L}[^,;|()]*`,
      () => ({ is: 'remark' }),
    ],
    [String.raw`\d(?:\s?\+\s?\d)+(?![\d%]|\s*(?:kg|lb|min|s\b))`, () => ({ is: 'complex' })],
    [
      String.raw`\d{1,2}(?:-\d{1,2}){2,}(?![\d-])`,
      ([list = '']) => ({ is: 'list', reps: list.split('-').map(Number) }),
    ],
    [
      String.raw`(\d+(?:[.,]\d)?)\s*%\s*(?:less|lighter|off|menos|drop)${END}`,
      ([, percent]) => ({ is: 'less', percent: toNumber(percent) }),
    ],
    [
      String.raw`(\d+)\s*%\s*(?:of|del?)\s*(?:the\s+|la\s+|your\s+)?(?:top|that|it|[2-9]\s?rm|serie\s+(?:tope|pesada))(?:\s*(?:sets?|single|weight))?${END}`,
      ([, percent]) => ({ is: 'less', percent: 100 - toNumber(percent) }),
    ],
    [String.raw`(${NUMBER})(\s*(?:-|to|a)\s*)(${NUMBER})(\+)?(?:(?:\s*|-)${UNIT})?(?![\d-]*\d)`, readRange],
    [
      String.raw`(${NUMBER})(\+)?(?:(?:\s*|-)${UNIT})?(?:\s+on(?=\s*[\/,]))?`,
      ([, number, open, ...units]) => ({
        is: 'amount',
        low: toNumber(number),
        high: null,
        isOpen: Boolean(open),
        unit: toUnit(units),
      }),
    ],
  ]),
  sign: toForms([
    [String.raw`:(\d\d)(?![\d:])`, ([, seconds]) => toAmount(Number(seconds), 's')],
    [
      String.raw`-\s*(\d+(?:[.,]\d)?)\s*%`,
      ([, percent], before) =>
        hasReps(before) && toNumber(percent) <= MOST_LESS ? { is: 'less', percent: toNumber(percent) } : null,
    ],
    [STEP_EACH_TIME.source, () => ({ is: 'remark' })],
    [
      String.raw`@\s*${EFFORTS}`,
      (groups, before) => {
        // Without repetitions before it, a number behind "@" is not taken as an effort. The null
        // lets the later "@" form read the sign alone, and the number then becomes a separate
        // part.
        const read = hasReps(before) ? readEfforts((rpe) => rpe)(groups) : null;
        // One number below the limit rejects the whole list, not just that entry. The limit
        // applies to a bare "@"; where "RPE" is written out, the word forms accept lower numbers
        // too.
        return read?.is === 'effort' && read.each?.every((rpe) => rpe >= LEAST_RPE) ? read : null;
      },
    ],
    [
      String.raw`@\s*(\d[-:]?[\dx][-:]?[\dx][-:]?[\dx])(?![\d.x]|,\d|\s*(?:kg|lb|%))`,
      ([, tempo = '']) => ({ is: 'tempo', tempo }),
    ],
    [String.raw`@\s*(?=(?:rpe|rir|\d+\s*rir|tempo)${END})`, () => ({ is: 'label' })],
    [String.raw`@\s*${SPEED}`, () => ({ is: 'remark' })],
    [String.raw`@\s*${GOAL}(?!\s*(?:min\s*)?(?:\/|per|por))`, readGoal],
    ['@', () => ({ is: 'at' })],
    [String.raw`\*(?=\s*\d)`, () => ({ is: 'x' })],
    [String.raw`\/\s*${LIMB}${END}`, () => ({ is: 'side' })],
    [String.raw`\/\s*${HAND}${END}(?!\s+\p{L})`, () => ({ is: 'hand' })],
  ]),
  word: toForms([
    // "…, when you get 8 on all sets add 2.5 kg"
    [
      String.raw`(?:(?:and|y)\s+)?(?:(?:when|once|if|as soon as|cuando|si)\s+(?:you|all|every|the|it|these|this|that|llegu?|pued|hag|complet|consig|te|se|todas)|(?:add|increase|sube|suma|a[nñ]ade|aumenta)\s+(?:the\s+|el\s+)?(?:weight|load|peso|(?:by\s+)?\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?)\s+(?:when|once|if|next|cuando|si)))\p{L}*${END}[^;|()]*`,
      (_groups, before) => (hasReps(before) ? { is: 'remark' } : null),
    ],
    [
      String.raw`(?:work(?:ing|ed)?|buil[dt](?:ing)?|find|sube)\s+(?:up\s+)?(?:to\s+|hasta\s+)?(?:an?\s+|your\s+|una?\s+|tu\s+)?(\d{1,2})\s*rm${END}`,
      ([, reps], before) => toHeavy(Number(reps), before),
    ],
    // "Snatch to a daily max"
    [
      String.raw`(?:(?:work(?:ing)?|buil[dt](?:ing)?)\s+)?(?:up\s+)?(?:to\s+)?(?:an?\s+|your\s+)?(?:(?:daily|heavy|new)\s+max(?:imum)?|max(?:imum)?\s+(?:single|for\s+the\s+day))${END}`,
      (_groups, before) => toHeavy(1, before),
    ],
    // "5x3, every 2 min"
    [
      String.raw`(?:every|cada)\s+\d+(?::\d\d)?\s*(?:mins?|minutes?|minutos?|s|secs?|seconds?|segundos?|'|")${END}`,
      (_groups, before) => (hasReps(before) ? { is: 'remark' } : null),
    ],
    // "3 sets of face pulls for 15"
    [
      String.raw`for\s+(\d{1,2})(?:\s*(?:-|to)\s*(\d{1,2}))?(?=\s*(?:$|[,;.)]))`,
      ([, low, high], before) =>
        before.some((part) => isAmount(part) && part.unit === 'sets') && isNamed(before)
          ? { ...toAmount(Number(low), 'reps'), high: high ? Number(high) : null }
          : null,
    ],
    // "4 de 12"
    [
      String.raw`(?:of|de)(?=\s*\d)`,
      (_groups, before) => {
        // Only the direct neighbour can be the count of sets, so a word or a comma in between
        // rules this reading out.
        const last = before.at(-1);
        // For "4 de 12" the 4 is a single number of at most 10, so the word acts like an x. A
        // range or a larger count is refused, and the word is then left to the later form that
        // makes it an "of".
        return isBare(last) && last.high === null && last.low <= 10 ? { is: 'x' } : null;
      },
    ],
    [String.raw`(?:for|por)\s+(?:time|tiempo)${END}`, () => ({ is: 'remark' })],
    // "Sets: 4 | Reps: 8-10 | Weight: 60 kg"
    [
      String.raw`(?:sets?|series?)\s*[:=]\s*(\d{1,2})(?![\dx]|\s*[x,/]\s*\d|\s*(?:kg|lb|@))`,
      ([, count]) => toAmount(Number(count), 'sets'),
    ],
    [
      String.raw`(?:reps?|repeticiones)\s*[:=]\s*(\d{1,3})(?:\s*(?:-|to|a)\s*(\d{1,3}))?(?![\dx]|\s*[x,/]\s*\d)`,
      ([, low, high]) => ({ ...toAmount(Number(low), 'reps'), high: high ? Number(high) : null }),
    ],
    [String.raw`(?:weight|load|peso|carga)\s*[:=]\s*(?=\d)`, () => ({ is: 'at', isWeight: true })],
    // "with two minutes in between"
    [String.raw`(?:(?:with|and|con|y)\s+)?${PAUSE}${REST_BEHIND}`, readRestBehind],
    [
      String.raw`(?:(?:rest|descansos?)\s+(?:between|entre)\s+(?:sets|series|exercises|ejercicios|rounds|rondas)|rest(?:ing|s)?|desc(?:ans(?:os?|a|ar|ando))?\.?|pausas?|pauses?|recovery|recuperaci[oó]n|recuperando|rec(?:up)?\.?(?=\s*[:\d])|r(?=\s*[:=]))\s*(?:(?:times?|periods?|for|of|de|durante|is|es|about|around|roughly|approx\.?|unos|alrededor\s+de)\s+|[:=-]\s*)*${PAUSE}${BETWEEN}(?!\s*(?:days?|weeks?|d[ií]as?))`,
      readLongPause,
    ],
    [
      String.raw`(?:tempo|cadencia)\s*:?\s*(\d(?:\s?[-:/]?\s?[\dx]){2,3})(?!\d)`,
      ([, tempo = '']) => ({ is: 'tempo', tempo }),
    ],
    [String.raw`${WITH}${SHORT_TIME}[\s-]+(?:de\s+)?${HOLD}`, readRemark],
    [
      String.raw`${WITH}(?:hold|pause|pausa|aguanta(?:ndo)?|lower|squeeze)\s+(?:for\s+|de\s+)?${SHORT_TIME}${END}[^,;|()]*`,
      readRemark,
    ],
    // "Hold 5 seconds, 10 reps"
    [
      String.raw`(?:hold|squeeze|pause|aguanta|mant[eé]n)\s+(?:for\s+|de\s+)?${SHORT_TIME}(?=[\s,;]+(?:x\s*)?\d{1,2}\s*(?:reps?|repeticiones)${END})`,
      (_groups, before) => (isNamed(before) ? { is: 'remark' } : null),
    ],
    [
      String.raw`(?:tm|training\s*max|1?rm|m[aá]ximo\s+de\s+entrenamiento)\s*[:=]?\s*(\d{2,3}(?:[.,]\d)?)\s*(?:(kgs?)|(lbs?))?${END}`,
      ([, value, kilos, pounds]) => toTrainingMax(value, kilos, pounds),
    ],
    [String.raw`rpe\s*(?:[:@=]|of|de)?\s*${EFFORTS}`, readEfforts((rpe) => rpe)],
    [String.raw`rir\s*(?:[:@=]|of|de)?\s*${EFFORTS}`, readEfforts((reserve) => 10 - reserve)],
    [String.raw`rpe\s*(?:[:@=]|of|de)?\s*${EFFORT}`, ([, rpe]) => ({ is: 'effort', rpe: toNumber(rpe) })],
    [String.raw`rir\s*(?:[:@=]|of|de)?\s*(\d)(?:\s*-\s*\d)?`, readReserve],
    [
      String.raw`(?:(?:the|la)\s+)?(?:last|[uú]ltima)(?:\s+(?:set|one|serie))?\s*(?:is\s+|as\s+|for\s+|=\s*|:\s*)?(?:an\s+)?(?:(?:to\s+|al\s+|hasta\s+el\s+)?(?:failure|fallo)|amrap|max(?:\s+reps)?|all[\s-]out|(?:en\s+)?(drop\s?set))${END}`,
      ([, drop]) => ({ is: 'lastSet', type: drop ? 'dropset' : 'failure' }),
    ],
    [
      String.raw`(?:(?:to\s+|al\s+)?(?:failure|fallo)|amrap|(drop\s?set))\s+(?:(?:on|en)\s+)?(?:(?:the|la)\s+)?(?:last|[uú]ltima)(?:\s+(?:set|one|serie))?${END}`,
      ([, drop]) => ({ is: 'lastSet', type: drop ? 'dropset' : 'failure' }),
    ],
    [String.raw`(?:at|a|en|target|goal|objetivo)\s*:?\s+${SPEED}`, () => ({ is: 'remark' })],
    [
      String.raw`(?:repeat|repetir|repite)\s+(\d)\s*(?:times|x|veces)${END}`,
      ([, times], before) =>
        hasReps(before) || before.some(({ is }) => is === 'at')
          ? { is: 'again', times: Number(times) }
          : null,
    ],
    [
      String.raw`(?:(?:at|on|en|al?)\s+)?(?:level|nivel|resistance|resistencia|incline|inclinaci[oó]n|gear)\s+\d{1,2}\s*%?(?=\s*(?:$|[,;)]))`,
      () => ({ is: 'remark' }),
    ],
    [String.raw`(?:in|en)\s+(?:${GOAL}|${SHORT_TIME}${END})`, readRemark],
    [String.raw`(?:at|a)\s+${GOAL}(?!\s*(?:min\s*)?(?:\/|per|por))`, readGoal],
    [
      String.raw`(?:with|w\/|con|recovery|recuperaci[oó]n|rec\.?)[\s:]+(?:an?\s+|de\s+)?${WAY_BETWEEN}`,
      readRemark,
    ],
    // "10 x 30 s hard, 5 min easy"
    [
      String.raw`(?:very\s+)?(?:easy|hard|fast|slow|steady|moderate|all[\s-]out|cool[\s-]?down|suaves?|fuertes?|r[aá]pid[oa]s?|lent[oa]s?|a\s+tope|a\s+fondo|enfriamiento|vuelta\s+a\s+la\s+calma)(?=\s*(?:$|[,;)+]))`,
      (_groups, before) => (isMeasured(before.at(-1)) && isNamed(before) ? { is: 'remark' } : null),
    ],
    [
      String.raw`${BUILD_UP}(?:heavy\s+(?:sets?\s+of\s+)?|serie\s+pesada\s+de\s+)(\d{1,2})${END}(?!\s*(?:x|sets|series|kgs?|lbs?|%))`,
      ([, reps], before) => toHeavy(Number(reps), before),
    ],
    [
      String.raw`${BUILD_UP}(?:(?:heavy|top)\s+)?(single|double|triple)${END}`,
      ([all = '', word = ''], before) =>
        /heavy|up|to/i.test(all) ? toHeavy(SINGLES.indexOf(word.toLowerCase()) + 1, before) : null,
    ],
    [STEP_EACH_TIME.source, () => ({ is: 'remark' })],
    [
      String.raw`(?:minus|menos|less|drop(?:\s+of)?|baja(?:ndo)?)\s*(\d+(?:[.,]\d)?)\s*%`,
      ([, percent]) => ({ is: 'less', percent: toNumber(percent) }),
    ],
    [
      String.raw`(?:to|as\s+an?|for\s+(?:the|an?|your)|para|como|de)\s+(?:warm[\s-]?up|cool[\s-]?down|warm\s+down|calentar|calentamiento|enfriar|estirar|soltar)${END}`,
      (_groups, before) => (before.length > 0 ? { is: 'remark' } : null),
    ],
    [String.raw`(?:warm[\s-]?ups?|calentamiento)${END}`, () => ({ is: 'kind', type: 'warmup' })],
    [
      String.raw`(?:(?:(?:then|and)\s+)?(?:an?\s+|one\s+|una?\s+)?drop\s?sets?(?=\W*\d|\s*(?:$|[;)]))|drop(?:ping)?\s+to(?=\s*\d)|drop(?=\s+\d+\s*(?:kg|lb))|then\s+drop\s+to(?=\s*\d))`,
      () => ({ is: 'kind', type: 'dropset' }),
    ],
    [
      String.raw`(?:per|each|every|a|por|cada|en\s+cada|on\s+each|c\/)\s*${LIMB}${END}|e\/s${END}`,
      () => ({ is: 'side' }),
    ],
    [String.raw`(?:ea|l\/r)${END}\.?`, (_groups, before) => (hasReps(before) ? { is: 'side' } : null)],
    [
      String.raw`(?:(?:per|each|in\s+each|por|cada|en\s+cada)\s*${HAND}|each|c\/u)${END}`,
      ([all = ''], before) => (/\s|^c/i.test(all) || isBehindWeight(before) ? { is: 'hand' } : null),
    ],
    [
      String.raw`(?:dumbbells?|dbs?|kettlebells?|kbs?|bar(?:bell)?|plates?|mancuernas?|pesas?(?:\s+rusas?)?|discos?|barra)${END}`,
      (_groups, before) => (isBehindWeight(before) || before.at(-1)?.is === 'hand' ? { is: 'gear' } : null),
    ],
    [
      String.raw`x(?=\s*(?:\d|\(|amrap|m[aá]x|(?:to\s+|al?\s+)?fa(?:il|llo)|bw|body))|(?:by|por|times|veces)(?=\s*\d)|for(?=\s*\d+\s*(?:sets|series))`,
      () => ({ is: 'x' }),
    ],
    // "Stop one or two short of failure"
    [
      String.raw`stop(?:ping)?\s+[^,;|()]{0,25}?(?:short\s+of|before|shy\s+of)\s+failure${END}`,
      () => ({ is: 'remark' }),
    ],
    [
      String.raw`(?:to\s+|until\s+|al?\s+|hasta\s+(?:el\s+)?)?(?:amrap|failure|fail|fallo|m[aá]x(?:imum|imo|imas?)?(?:\s+(?:reps?|repeticiones))?)${END}`,
      () => ({ is: 'max' }),
    ],
    [
      String.raw`(?:as\s+many\s+(?:reps\s+)?as\s+(?:you\s+can|possible)|(?:todas\s+)?las\s+que\s+puedas|(?:un)?till?\s+(?:you|they|it|(?:the|your)\s+\p{L}+)\s+(?:can(?:['’]?t|not)|burns?|fails?|gives?\s+(?:up|out))(?:\s+(?:do|any|more|another|one))*|hasta\s+(?:que\s+)?no\s+(?:poder|puedas)(?:\s+m[aá]s)?)${END}`,
      () => ({ is: 'max' }),
    ],
    // "BW + 10 kg"
    [String.raw`(?:bw|body\s?weight|peso\s+corporal)\s*\+\s*(?=\d)`, () => ({ is: 'at' })],
    [
      String.raw`(?:bw|body\s?weight|peso\s+corporal|(?:empty\s*)?bar)(?=\s*x|\s*$|\s*[,;)])`,
      () => ({ is: 'bodyweight' }),
    ],
    [
      String.raw`((?:with|con)\s+)?(?:an?\s+|una?\s+)?(?:dumbbells?|kettlebells?|mancuernas?|pesas?(?:\s+rusas?)?|barra|disco|(?<=con\s+una\s+))\s*(?:of|de)\s+(?=\d)`,
      ([, isWith], before) => (isWith || hasReps(before) ? { is: 'at', isWeight: true } : null),
    ],
    [
      String.raw`(?:at|with|w\/|holding|using|carrying|con|sosteniendo|sujetando|al?|from|desde|start(?:ing)?(?:\s+(?:at|with|from))?)\s*(?:(?:the|an?|your|los|las|el|la|una?|around|about|roughly|unos|alrededor\s+del?)\s+|~\s*)?(?=(?:2\s*x\s*)?-?\d)(?!\d{1,2}\s*(?:(?:sets|series)\s|x\s*\d{1,2}(?![\d.,]|\s*(?:kgs?|lbs?))))`,
      () => ({ is: 'at' }),
    ],
    [
      String.raw`(?:(?:your|an?)\s+)?(?:easy|steady|hard|race|goal|half\s+marathon|marathon|threshold|tempo|interval|recovery|conversational|mile|hm|mp)\s+(?:pace|effort)${END}|a?\s*ritmo\s+(?:de\s+)?(?:\d{1,2}\s*km?|\p{L}+)${END}`,
      (_groups, before) => (before.length > 0 ? { is: 'remark' } : null),
    ],
    [
      String.raw`(?:(?:(?:a\s+)?(?:bit|little)|slightly|un\s+poco)\s+)?(?:heavier|lighter|easier|harder|m[aá]s\s+(?:pesad|liger)[oa]s?)${END}`,
      (_groups, before) => (hasReps(before) ? { is: 'remark' } : null),
    ],
    [String.raw`(?:of|de)${END}`, () => ({ is: 'of' })],
    [String.raw`(?:kgs?|lbs?)${END}`, () => ({ is: 'label' })],
    [
      String.raw`(?:(?:and\s+)?then|luego|despu[eé]s)${END}|(?:(?:top|back[\s-]?offs?|work(?:ing)?|main|heavy|straight|ramp(?:ing)?|fsl)(?:\s*sets?)?|sets?)(?=[\s:=-]*(?:@\s*)?(?:bar\s*x|\d))|(?:top\s+set|back[\s-]?offs?(?:\s+sets?)?)(?=\s*(?:$|[,;)]))`,
      () => ({ is: 'label' }),
    ],
    [String.raw`\p{L}[\p{L}\p{M}\d]*(?:[-'’&.]\p{L}[\p{L}\p{M}\d]*)*`, () => ({ is: 'word' })],
  ]),
};

/** "3x5 @ 4, 5, 6" are hardly efforts. */
const LEAST_RPE = 5;

/** Nobody means so little of the most by "-20%". */
const MOST_LESS = 40;

/** Whether a weight in kilos or pounds stands before. */
const isBehindWeight = (before: readonly Part[]) => {
  // Just the direct neighbour counts. In "20 kg each" the weight stands right before "each", but a
  // comma between them would be the last part and make this false.
  const last = before.at(-1);
  // This settles words that are unclear alone. "each" after "20 kg" means each hand, but after
  // "3x10" it does not, and "dumbbell" is gear behind a weight and otherwise can stay part of a
  // name.
  return isAmount(last) && (last.unit === 'kg' || last.unit === 'lb');
};
