import type { Reading } from './Reading.ts';

/** What one set aims for, by measurement code, with a colon and the unit where it has one. */
export type Target = Readonly<Record<string, number | string | null>>;

export interface WrittenSet {
  target: Target;
  type?: 'failure' | 'warmup' | 'dropset';
}

/** Sets that are written together, such as "3x5 @ 100 kg", and where they stand in the line. */
export interface SetGroup {
  start: number;
  end: number;
  sets: WrittenSet[];
  /** "40 minutes" or "12, 10" may be anything, so only an exercise's name makes it one. */
  isVague?: boolean;
  /** "2x24 kg" is a weight for each hand. */
  isPerHand?: boolean;
}

/** How the line is read, how often it is done, and from where on "m" means metres when it stands alone. */
type Context = Reading & { rounds: number; leastMetres: number };
type Found = Omit<SetGroup, 'start' | 'end'>;
type Form = readonly [RegExp, (match: RegExpExecArray, context: Context) => Found | null];

const NUMBER = String.raw`\d+(?:[.,]\d+)?`;
const LOAD_UNIT = String.raw`(?:kgs?|kilos?|lbs?|pounds?)(?![a-wyz])|%(?:\s*(?:of\s*)?(?:(?:the|your|my)\s*)?(?:1\s?rm|max|tm|training max)\b|(?!\s*of\b))`;
/** A weight anywhere in the line. */
export const LOAD = new RegExp(String.raw`(?:[@x]\s*)?\b(${NUMBER})\s*(${LOAD_UNIT})`);
const TIME_UNIT = String.raw`(?:\s*(seconds?|secs?|s|minutes?|mins?|min|km|k|m|miles?|mi|reps?|"|')(?![a-z]))?`;
const SETS = String.raw`(\d{1,2})(?:\s*(?:-|to)\s*(\d{1,2}))?`;
/** "4x8 - 80 kg" is no range. */
const REPS = String.raw`\d{1,4}(?:\s*(?:-|to)\s*\d{1,4}(?!\d|[.,]\d|\s*(?:${LOAD_UNIT})))?\+?|amrap|max|failure|body\s?weight|bw`;
/** No part of a longer number, a date or a list. */
const AFRESH = String.raw`(?<![\d.,/x-]|\d\s)`;
/** "…, 100 kg" is no further repetition, and "…, 3x8" the next group. */
const MORE_REPS = String.raw`(?:\s*[,/]\s*(?:(?:x\s*)?\d{1,2}(?!\d|[.,]\d+\s*(?:${LOAD_UNIT})|\s*(?:x|sets?\b|${LOAD_UNIT}))|(?:amrap|max|failure)\b))`;

const FORMS: readonly Form[] = [
  [
    // "100 kg x 5 x 3", "65%x5+" and "135x8": nobody does so many sets, so the first number is the weight.
    new RegExp(
      String.raw`${AFRESH}(?:(${NUMBER})\s*(${LOAD_UNIT})?|bw|body\s?weight|(?:empty\s*)?bar)\s*x\s*(\d{1,3})(\+)?(?:\s*\(?x\s*(\d{1,2})\b\)?)?(?!\d|-|[.,]\d|\s*(?:${LOAD_UNIT}|s\b|sec|m\b|min))`,
    ),
    ([, load, unit, reps, open, sets], reading) => {
      if (load && !unit && !isLoad(toNumber(load), Number(reps))) return null;
      const target = { ...(load && toLoad(load, unit, reading)), REPS: Number(reps) };
      return { sets: repeat(target, Number(sets ?? 1), open && 'last') };
    },
  ],
  [
    // "100/110/120 kg x 5/3/1" and "60/70/80% x 5"
    new RegExp(
      String.raw`${AFRESH}(${NUMBER}(?:\s*/\s*${NUMBER})+)\s*(${LOAD_UNIT})\s*x\s*(\d{1,2}(?:\s*/\s*\d{1,2})*)(\+)?(?!\d)`,
    ),
    ([, loads = '', unit, reps = '', open], reading) => {
      const aims = toList(reps);
      const sets = loads.split('/').map((load, index, { length }) => ({
        ...(aims[index] ?? aims.at(-1)),
        target: { ...toLoad(load.trim(), unit, reading), ...(aims[index] ?? aims.at(-1))?.target },
        ...(open && index === length - 1 && { type: 'failure' as const }),
      }));
      return { sets };
    },
  ],
  [
    // "5 @ 70%", "3 reps @ 80%" and "5x 60 kg"
    new RegExp(
      String.raw`${AFRESH}(\d{1,3})(\+)?\s*(?:reps?\s*)?(?:@|x|at)\s*(${NUMBER})\s*(${LOAD_UNIT})(?:\s*/\s*${NUMBER}\s*(?:${LOAD_UNIT}))?`,
    ),
    ([, reps, open, load = '', unit], reading) => ({
      sets: repeat({ ...toLoad(load, unit, reading), REPS: Number(reps) }, 1, open && 'last'),
    }),
  ],
  [
    // "500m x 4"
    new RegExp(
      String.raw`${AFRESH}(\d{1,4})\s*(km|k|m|secs?|seconds?|s|mins?|minutes?)\s*x\s*(\d{1,2})(?![\d.,]|\s*(?:${LOAD_UNIT}))`,
    ),
    ([, amount = '', unit = '', sets], context) => ({ sets: toSets(amount, unit, Number(sets), context) }),
  ],
  [
    new RegExp(
      String.raw`${AFRESH}${SETS}\s*(?:x|(?:drop\s*)?sets?(?:\s*(?:of|x|to))?)\s*((?:${REPS})(?:${MORE_REPS})*)${TIME_UNIT}`,
    ),
    ([, low, high, amount = '', unit], context) => {
      const sets = context.pick(Number(low), Number(high ?? low));
      const list = /[,/]/.test(amount) ? toList(amount) : [];
      const [, least, most] = /^(\d+)\s*\/\s*(\d+)$/.exec(amount) ?? [];
      // "3x12/15"
      if (sets !== 2 && Number(least) < Number(most)) {
        return { sets: repeat({ REPS: `${least}-${most}` }, sets) };
      }
      if (list.length > 1 && (list.length === sets || amount.includes('/'))) return { sets: list };
      const [first = ''] = amount.split(/\s*[,/]/);
      const hasManySets = context.swapsManySets && !unit && !high && sets >= 10 && Number(first) <= 5;
      return {
        sets: hasManySets ? repeat({ REPS: sets }, Number(first)) : toSets(first, unit, sets, context),
      };
    },
  ],
  [
    new RegExp(String.raw`${AFRESH}(\d{1,3}(?:-\d{1,3})?)\s*reps?\s*(?:x|for|[,-])\s*(\d{1,2})\s*sets?\b`),
    ([, reps, sets]) => ({ sets: repeat({ REPS: toRange(reps) }, Number(sets)) }),
  ],
  [
    /(?:work(?:ing)?\s+|build\s+)?up\s+to\s+(?:an?\s+|one\s+)?(?:heavy\s+)?(single|double|triple)\b/,
    ([, word = '']) => ({ sets: repeat({ REPS: ['single', 'double', 'triple'].indexOf(word) + 1 }, 1) }),
  ],
  [
    // "15, 12, 10", "12/10/8", "12-10-8" and "x10, x10, x8"
    new RegExp(
      String.raw`(?<=[a-z)].*)${AFRESH}(?:(?:x\s*)?\d{1,3}(?:${MORE_REPS})+|\d{1,2}(?:-\d{1,2}){2,}(?!\d))(?!\s*(?:${LOAD_UNIT}))(?:\s*reps?\b)?`,
    ),
    ([list]) => ({ sets: toList(list.replaceAll('-', ',')), isVague: true }),
  ],
  [
    new RegExp(String.raw`${AFRESH}${SETS}\s*sets?\b`),
    ([, low, high], { pick }) => ({ sets: repeat({ REPS: null }, pick(Number(low), Number(high ?? low))) }),
  ],
  [
    new RegExp(
      String.raw`${AFRESH}(\d{1,4}(?:-\d{1,4})?)\s*(seconds?|secs?|s|minutes?|mins?|min|km|k|m|miles?|mi|reps?|total)\b`,
    ),
    ([, amount = '', unit = ''], context) => ({
      sets: toSets(amount, unit === 'total' ? 'reps' : unit, context.rounds, context),
      isVague: true,
    }),
  ],
];

/** "rest 3 min" or further sets, as in "bench 60x8, 65x6" and "squat 1x5 @ 120 kg, 3x8 @ 95 kg". */
export const ONLY_SETS =
  /^(?:(?:rest|tempo|rpe|rir|drop|top|back[\s-]?offs?|warm-?up|then|to|of|at|max|amrap|failure|sets?|reps?|kgs?|kilos?|lbs?|pounds?|sec(?:onds?)?|min(?:utes?)?|km|(?:each|per|every)\s*(?:side|arm|leg)|e\/s|fsl|[sm])(?![a-wyz])|[\d\s.,x@/%+:()-])+$/i;

const COUNT_FIRST = /^(\d{1,3})(?=\s+(?!min|sec|k?m\b|mi\b|miles?|sets?\b|reps?\b)[a-z])/;

/** Weights behind sets: one for all, or one for each, or two dumbbells as "2x24 kg". */
const LOADS_BEHIND = new RegExp(
  String.raw`^\s*(?:(?:[,@|x-]|at|with|from|starting|start)\s*)*(?:2\s*x\s*)?(${NUMBER}(?:\s*/\s*${NUMBER})*)\s*(${LOAD_UNIT})|^\s*[@x]\s*(${NUMBER}(?:\s*/\s*${NUMBER})*)(?![\d%]|\s*(?:x|sec|min|s\b))`,
);
/** In "4x8 - 80" it is the weight, and in "4x8 - 12" the most repetitions. */
const MAYBE_LOAD = /(x\s*(\d{1,2})\s+)-\s(\d{2,3})(?![\d-]|\s*(?:s|m|reps?)\b|\s*(?:sec|min))/g;
const LEAST_BARE_LOAD = 20;
/** "3x5 100" ends with the weight, or with how hard it is. */
const BARE_END = /(x\s*\d{1,2}(?:\s*-\s*\d{1,2})?\+?)\s+(?=(?:[6-9]|\d{2,3})(?:[.,]\d+)?[\s,]*(?:$|[|;(]))/;
/** The last weight of "100 kg x5, then 90 kg 3x5". */
const LOAD_BEFORE = new RegExp(String.raw`\b(${NUMBER})\s*(${LOAD_UNIT})[\s:-]*$`);
const EFFORT_BEHIND = /^[\s,]*@?\s*rpe\s*(\d+(?:[.,]5)?)(?:-\d+)?/;
/** What is carried, pushed or sprinted goes across the floor, and not for half an hour. */
const SHORT_WAY = /carry|farmer|sled|prowler|yoke|sprint|crawl|shuttle/;
/** "1x5 @ 60 warm-up, 2x5 @ 100" warms up with the first one. */
const WARMUP_BEHIND = /^[\s(]*warm[\s-]?ups?\b\)?(?=\s*(?:[,;]|$))/;
const KIND_BEFORE = /(warm[\s-]?ups?|drop\s?sets?)[\s:,;(-]*$/;

/** Finds all that a line says of its sets, from the left to the right. */
export function readSetGroups(written: string, reading: Reading, rounds: number): SetGroup[] {
  const line = written
    .toLowerCase()
    .replaceAll(MAYBE_LOAD, (text, before: string, reps, load) =>
      Number(load) >= Math.max(LEAST_BARE_LOAD, 3 * Number(reps)) ? `${before}@ ${load}` : text,
    )
    .replace(BARE_END, '$1 @ ');
  const context = { ...reading, rounds, leastMetres: SHORT_WAY.test(line) ? 5 : 100 };
  const counted = rounds > 1 ? COUNT_FIRST.exec(line) : null;
  if (counted) {
    const sets = toSets(counted[1] ?? '', undefined, rounds, context);
    return [{ start: 0, end: counted[0].length, sets }];
  }
  const groups: SetGroup[] = [];
  let from = 0;
  for (let next = findGroup(line, from, context); next; next = findGroup(line, from, context)) {
    const isOpen = !next.sets.some(({ target }) => hasLoad(target));
    const before = isOpen && groups.length > 0 && LOAD_BEFORE.exec(line.slice(from, next.start));
    const behind = isOpen && !before && LOADS_BEHIND.exec(line.slice(next.end));
    if (before) {
      next.sets = withLoads(next.sets, before, reading);
      next.start -= before[0].length;
    }
    if (behind) {
      next.sets = withLoads(next.sets, behind, reading);
      next.end += behind[0].length;
      next.isPerHand = /^\D*2\s*x/.test(behind[0]);
    }
    const effort = EFFORT_BEHIND.exec(line.slice(next.end));
    if (effort) {
      next.sets = next.sets.map((set) => ({ ...set, target: { ...set.target, RPE: toNumber(effort[1]) } }));
      next.end += effort[0].length;
    }
    const kind = KIND_BEFORE.exec(line.slice(from, next.start));
    if (kind) {
      const type = kind[1]?.startsWith('w') ? 'warmup' : 'dropset';
      next.start -= kind[0].length;
      next.sets = next.sets.map((set) => ({ ...set, type }));
    }
    const warmup = groups.length > 0 || !kind ? WARMUP_BEHIND.exec(line.slice(next.end)) : null;
    if (warmup) {
      next.end += warmup[0].length;
      next.sets = next.sets.map((set) => ({ ...set, type: 'warmup' }));
    }
    groups.push(next);
    from = next.end;
  }
  return joinRepsToSets(groups, line);
}

/** "3 sets, 10-12 reps" is one thing. */
function joinRepsToSets(groups: readonly SetGroup[], line: string): SetGroup[] {
  const joined: SetGroup[] = [];
  for (const group of groups) {
    const before = joined.at(-1);
    const [reps] = group.sets;
    const isOpen = before?.sets.every(({ target, type }) => target['REPS'] === null && !type) ?? false;
    const areTogether = before && /^[\s,;:-]*$/.test(line.slice(before.end, group.start));
    if (areTogether && isOpen && group.isVague && reps?.target['REPS']) {
      before.sets = before.sets.map((set) => ({ ...set, target: { ...set.target, ...reps.target } }));
      before.end = group.end;
    } else joined.push(group);
  }
  return joined;
}

/** The first group from here on. Of forms that begin at one place the first holds. */
function findGroup(line: string, from: number, context: Context): SetGroup | null {
  let best: SetGroup | null = null;
  // What is behind us belongs to no further number.
  const ahead = 'a'.repeat(from) + line.slice(from);
  for (const [form, read] of FORMS) {
    const pattern = new RegExp(form.source, 'g');
    pattern.lastIndex = from;
    for (let match = pattern.exec(ahead); match; match = pattern.exec(ahead)) {
      if (best && match.index >= best.start) break;
      const found = read(match, context);
      if (!found) {
        pattern.lastIndex = match.index + 1;
        continue;
      }
      best = { ...found, start: match.index, end: match.index + match[0].length };
      break;
    }
  }
  return best;
}

const MOST_EFFORT = 10;

function withLoads(
  sets: WrittenSet[],
  [, named, unit, bare]: RegExpExecArray,
  reading: Reading,
): WrittenSet[] {
  const loads = (named ?? bare ?? '').split(/\s*\/\s*/);
  const isEffort = !unit && loads.every((load) => toNumber(load) <= MOST_EFFORT);
  const all = loads.length > sets.length ? loads.map((_load, index) => sets[index] ?? sets.at(-1)) : sets;
  return all.map((set, index) => {
    const load = loads[index] ?? loads.at(-1) ?? '';
    return {
      ...set,
      target: {
        ...(!isEffort && toLoad(load, unit, reading)),
        ...set?.target,
        ...(isEffort && { RPE: toNumber(load) }),
      },
    };
  });
}

/** "21 x 10" is a weight and its repetitions. */
const isLoad = (number: number, reps: number) =>
  number > 20 || !Number.isInteger(number) || (number > 12 && reps > 5);

export const hasLoad = (target: Target) => Object.keys(target).some((key) => key.startsWith('WEIGHT'));

/** A share of the training maximum stays a text. */
export function toLoad(load: string, unit: string | undefined, reading: Reading): Target {
  if (unit?.startsWith('%')) return { WEIGHT: `${toNumber(load)}%` };
  const code = unit ? (/^[lp]/.test(unit) ? 'LB' : 'KG') : reading.weightUnit;
  return { [`WEIGHT:${code}`]: toNumber(load) };
}

const repeat = (target: Target, sets: number, open?: 'all' | 'last' | ''): WrittenSet[] => {
  const count = Math.max(1, sets);
  return Array.from({ length: count }, (_none, index) => ({
    target,
    ...((open === 'all' || (open === 'last' && index === count - 1)) && { type: 'failure' }),
  }));
};

const toList = (list: string): WrittenSet[] =>
  (list.match(/\d+|amrap|max|failure/g) ?? []).flatMap((reps) =>
    repeat({ REPS: /\d/.test(reps) ? Number(reps) : null }, 1, /\d/.test(reps) ? '' : 'all'),
  );

function toSets(
  amount: string,
  unit: string | undefined,
  sets: number,
  { leastMetres }: Context,
): WrittenSet[] {
  if (/^\D/.test(amount)) return repeat({ REPS: null }, sets, 'all');
  const reps = toRange(amount.replace('+', ''));
  return repeat(
    unit ? toTarget(reps, unit, sets > 1 ? LEAST_METRES_IN_SETS : leastMetres) : { REPS: reps },
    sets,
    amount.endsWith('+') ? 'last' : '',
  );
}

/** Whoever writes "3x40m" means metres, and "40m" alone or "3x2m" are minutes. */
const LEAST_METRES_IN_SETS = 10;

function toTarget(amount: number | string, unit: string, leastMetres: number): Target {
  const number = Number.parseInt(String(amount), 10);
  if (/^reps?$/.test(unit)) return { REPS: amount };
  if (unit.startsWith('k')) return { DISTANCE: number };
  if (/^mi(?:les?)?$/.test(unit)) return { 'DISTANCE:MI': number };
  if (unit === 'm' && number >= leastMetres) return { 'DISTANCE:M': number };
  return { DURATION: toSeconds(number, unit) };
}

export const toSeconds = (amount: number, unit: string) => (/^(?:m|')/.test(unit) ? amount * 60 : amount);
export const toNumber = (text: string | undefined) => Number((text ?? '').replace(',', '.'));

/** "8 to 12" as "8-12", and a single number as one. */
function toRange(text: string | undefined): number | string {
  const [low = '', high] = (text ?? '').split(/\s*(?:-|to)\s*/);
  return high ? `${low}-${high}` : Number(low);
}
