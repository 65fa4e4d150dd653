/*
 * Turns sentences that tell how often all is done over some weeks into one line per phase.
 * partPhases gathers the phases of neighbouring lines in a run, and each line is read with the
 * last phase of that run, so that "another 4" can count on from it. readPhases accepts a sentence
 * only if every part gives weeks and an amount and hardly a word more. When a line without phases
 * or the end comes, the run is either written out by toLine or its lines are put back as they
 * were.
 */
import type { Mark, Tag } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { WEEKS_OF_MONTH } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

/** How often all is done, with what to call it. */
const AMOUNTS: readonly (readonly [RegExp, Tag, string])[] = [
  [
    /(?<!\p{L})(?:every\s+(?:other|2)\s+day|d[ií]a\s+s[ií],?\s+d[ií]a\s+no|(?:1\s+)?d[ií]a\s+s[ií]\s+y\s+otro\s+no|d[ií]as\s+alternos|d[ií]a\s+por\s+medio|cada\s+2\s+d[ií]as)(?!\p{L})/iu,
    'day',
    'every other day',
  ],
  [
    /(?<!\p{L})(?:every\s*day|each\s+day|daily|todos\s+los\s+d[ií]as|cada\s+d[ií]a|a\s+diario)(?!\p{L})/iu,
    'day',
    'every day',
  ],
  [
    /(?<!\p{L}|\d)([1-7])\s*(?:x|times|days|sessions|workouts|veces|d[ií]as|sesiones)?\s*(?:\/|(?:an?|per|each|every|por|a\s+la)\s)\s*(?:week|semana)(?!\p{L})/iu,
    'often',
    '$1 times a week',
  ],
  [
    /(?<!\p{L}|\d)([1-9])\s*(?:(?:x|times|veces)\s+)?(?:rounds?|through|around|vueltas?|rondas?)(?!\p{L})/iu,
    'rounds',
    '$1 rounds',
  ],
  [/(?<!\p{L})(?:round|through|around)\s+([1-9])(?:\s+times)?(?!\p{L}|\d)/iu, 'rounds', '$1 rounds'],
  [/(?<!\p{L}|\d)([1-9])\s*(?:sets|series)(?!\p{L}|\s+(?:of|de)\s+\d)/iu, 'sets', '$1 sets'],
];
/** "Week 1 do it once, week 2 twice, week 3 three times through" */
const ONLY_COUNT = /(?<![\p{L}\d])([1-9])(?:\s+(?:times|veces))?(?![\p{L}\d]|\s*[x×%])/iu;

interface Phase {
  from: number;
  /** Without it the phase goes on until the next one. */
  to?: number | undefined;
  tag: Tag;
  /**
   * The wording from AMOUNTS with its count filled in, such as "3 times a week".
   */
  amount: string;
  said: string;
}

/**
 * Becomes "for … weeks", which COUNTED can read. The g flag is needed here and below, as
 * replaceAll throws without it.
 */
const A_MONTH =
  /(?<!\p{L})(?:(?:for|over|durante)\s+)?(?:an?|1|another|otro|the\s+(?:first|next))\s+(?:month|mes)(?!\p{L})/giu;
const A_FORTNIGHT =
  /(?<!\p{L})(?:(?:for|over)\s+)?(?:(?:an?|1|another|the\s+(?:first|next))\s+)?fortnight(?!\p{L})/giu;

/** "Weeks 3 and 4" */
const NUMBERED =
  /(?<!\p{L})(?:(?:for|in|on|during|en|de)\s+)?(?:las?\s+)?(?:we?e?ks?|semanas?)\s+([1-9]\d?)(?:\s*(?:-|–|to|through|and|&|al?|y)\s*(?:la\s+)?([1-9]\d?))?(?!\d)/iu;
/** "From week 3 on" and "after 2 weeks" */
const BEGUN =
  /(?<!\p{L})(?:(from|a\s+partir\s+de|desde)|after|tras|despu[eé]s\s+de)\s+(?:(?:the|las?|first|primeras)\s+)*(?:(?:we?e?k|semana)\s+([1-9]\d?)|([1-9]\d?)\s+(?:weeks|semanas))(?:\s+(?:on(?:wards)?|en\s+adelante))?(?!\p{L}|\d)/iu;
/**
 * Must stay free of capturing groups, since readWeeksOf takes the first filled group of COUNTED as
 * the count.
 */
const WHICH =
  'first|next|following|last|other|another|remaining|final|primeras?|pr[oó]ximas|siguientes|[uú]ltimas|otras|restantes';
/** "For the first 2 weeks", "the other 2", "2 more" and "las 2 primeras semanas" */
const COUNTED = new RegExp(
  [
    String.raw`(?:(?:${WHICH})\s+([1-9]\d?)|([1-9]\d?)\s+(?:${WHICH}|more|further|m[aá]s))(?:\s+(?:we?e?ks?|semanas?))?`,
    String.raw`(?:${WHICH})\s+(?:week|semana)`,
    String.raw`(?:for|during|durante)\s+([1-9]\d?)\s+(?:weeks?|semanas?)`,
  ]
    .map((one) => String.raw`(?<!\p{L})${one}(?!\p{L}|\d)`)
    .join('|'),
  'iu',
);
const THEN =
  /(?<!\p{L})(?:after\s+that|from\s+then\s+on|thereafter|afterwards|then|luego|despu[eé]s(?!\s+de\s)|a\s+partir\s+de\s+ah[ií])(?!\p{L})/iu;

/**
 * The second way splits at the space before "then" and leaves the word in its part, where THEN
 * looks for it.
 */
const PARTS = /\s*[,;]\s*|(?<!\s(?:and|y))\s+(?=(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s)\s)/iu;
/** What may stand around an amount and its weeks without saying more. */
const ONLY_JOINS =
  /^(?:[^\p{L}\d]|(?<!\p{L})(?:do|doing|go|going|repeat|it|this|that|these|them|all|of|the|list|circuit|exercises|whole|for|in|on|at|to|with|and|then|start|starting|begin|please|just|up|you|we|round|times|each|time|is|should|be|plenty|enough|fine|after|luego|despu[eé]s|haz|hazl[oa]s?|hacer|hacemos|repite|esto|estos|ejercicios|todo|el|las?|los|en|de|con|a|y|empieza|empezamos|circuito|completo)(?!\p{L}))*$/iu;

/**
 * `before` is the week that the last phase reached, or 0 if there is none. The order of the tries
 * matters: a start such as "after 2 weeks" wins over a count of weeks, and both win over plain
 * week numbers.
 */
function readWeeksOf(said: string, before: number): { from: number; to?: number; text: string } | undefined {
  const begun = BEGUN.exec(said);
  if (begun) {
    const [text, isFrom, week, count] = begun;
    // "From week 3" starts in 3, and so does "after 2 weeks", hence the 1.
    return { text, from: Number(week ?? count) + (isFrom ? 0 : 1) };
  }
  const counted = COUNTED.exec(said);
  if (counted) {
    const [text, ...counts] = counted;
    // After week 2, "another 4" runs from 3 to 6. Without a number, as in "next week", it is one
    // week.
    return { text, from: before + 1, to: before + Number(counts.find(Boolean) ?? 1) };
  }
  const numbered = NUMBERED.exec(said);
  if (numbered) {
    const [text, from, to = from] = numbered;
    return { text, from: Number(from), to: Number(to) };
  }
  const [then] = THEN.exec(said) ?? [];
  // A part without weeks only counts if it says "then" or opens the series, and its end stays
  // open.
  return then || before === 0 ? { text: then ?? '', from: before + 1 } : undefined;
}

/** The phases that a sentence tells, if it tells nothing else. */
function readPhases(text: string, last: Phase | undefined): Phase[] {
  const said = inDigits(text)
    .replaceAll(A_MONTH, `for ${WEEKS_OF_MONTH} weeks`)
    .replaceAll(A_FORTNIGHT, 'for 2 weeks')
    .replace(/[.!]+\s*$/, '');
  const phases: Phase[] = [];
  const parts = said.split(PARTS);
  // A unit named once holds for the parts that leave it out: in "2 rounds in weeks 1 and 2, then
  // 3" the 3 means rounds, too.
  const usual = AMOUNTS.find(
    ([words, , name]) => name.includes('$1') && parts.some((part) => words.test(part)),
  );
  for (const part of parts) {
    const before = phases.at(-1) ?? last;
    const weeks = readWeeksOf(part, before?.to ?? before?.from ?? 0);
    const amount = AMOUNTS.find(([words]) => words.test(part)) ?? usual;
    // One part that can't be read gives up the whole sentence, so that nothing said in it gets
    // lost.
    if (!weeks || !amount) return [];
    const [words, tag, name] = amount;
    // The weeks are taken out first, or ONLY_COUNT could take a week's number for the amount.
    const left = part.replace(weeks.text, ' ');
    const [found = '', count = ''] = words.exec(part) ?? ONLY_COUNT.exec(left) ?? [];
    if (!found || !ONLY_JOINS.test(left.replace(found, ' '))) return [];
    phases.push({ ...weeks, tag, amount: name.replace('$1', count), said: part.trim() });
  }
  return phases;
}

/** Whether it is said of what is done, and not of the days. */
const isOfAll = (tag: Tag | undefined): boolean => tag === 'rounds' || tag === 'sets';

function toLine(line: PlanLine, { from, to, tag, amount, said }: Phase, next: Phase | undefined): PlanLine {
  // An open phase ends the week before the next one starts. If none follows, it goes on as "from
  // week … on".
  const end = to ?? (next ? next.from - 1 : undefined);
  const weeks = end === undefined ? `from week ${from} on` : `weeks ${from}-${end}`;
  const text = `${weeks}: ${said}`;
  // The second mark covers all that was said, though its text is the tidied amount. The 2 skips
  // the colon and the space.
  const marks: Mark[] = [
    { tag: 'week', text: weeks, start: 0, end: weeks.length },
    { tag, text: amount, start: weeks.length + 2, end: text.length },
  ];
  return { ...line, role: isOfAll(tag) ? 'week' : 'rule', text, marks };
}

/** "Every day for 2 weeks, then 3 times a week for another 4" and "two rounds in weeks 1 and 2, then three" as a line for each phase. */
export function partPhases(lines: readonly PlanLine[]): PlanLine[] {
  const done: PlanLine[] = [];
  let run: { line: PlanLine; phase: Phase }[] = [];
  const endRun = (whole: readonly PlanLine[]) => {
    // A lone phase stays as written. Days and times a week may mix in a run, but rounds or sets
    // only go with their own kind.
    const isParted =
      run.length > 1 &&
      run.every(
        ({ phase }) => phase.tag === run[0]?.phase.tag || !(isOfAll(phase.tag) || isOfAll(run[0]?.phase.tag)),
      );
    done.push(
      ...(isParted ? run.map(({ line, phase }, index) => toLine(line, phase, run[index + 1]?.phase)) : whole),
    );
    run = [];
  };
  let whole: PlanLine[] = [];
  for (const line of lines) {
    const phases = line.role === 'work' ? [] : readPhases(line.text, run.at(-1)?.phase);
    if (phases.length === 0) {
      endRun(whole);
      // endRun empties only `run`. Without this the same lines would be put back again with the
      // next run.
      whole = [];
      done.push(line);
      continue;
    }
    whole.push(line);
    // Only the first phase keeps the line as it is, the others are marked as going on from it.
    run.push(
      ...phases.map((phase, index) => ({
        line: index === 0 ? line : { ...line, isApart: false, isFurther: true },
        phase,
      })),
    );
  }
  // A run that reaches the last line is still open here, and its lines would be lost without this
  // call.
  endRun(whole);
  return done;
}
