import { cutLine, hasTag } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';
import { WARM_UP } from '../../facts/readPart.ts';

const THEN = /(?<!\p{L})(?:then|luego|despu[eé]s)\s+(?:\p{L}+\s+){0,2}$/iu;
const NEXT_SENTENCE = /[.,!]\s+(?=(?:then|after\s+that|afterwards|luego|despu[eé]s)(?!\p{L}))/iu;
const JUST_THEN = /(?<!\p{L})(?:then|luego|despu[eé]s)\s+$/iu;
const areTurns = ({ marks }: PlanLine) => hasTag({ marks }, 'rounds', 'turn', 'clock');
const countExercises = ({ marks }: PlanLine) => marks.filter(({ tag }) => tag === 'exercise').length;

const isWarmUp = ({ marks: [first] }: PlanLine) =>
  (first?.tag === 'title' || first?.tag === 'kind') && WARM_UP.test(first.text);
const toTitle = (mark: Mark): Mark => (mark.tag === 'kind' ? { ...mark, tag: 'title' } : mark);

/** Parts lines in which a circuit begins behind something else, or ends before it. */
export function partTurns(line: PlanLine, next: PlanLine | undefined): readonly PlanLine[] {
  const rule = partRule(line);
  if (rule) return rule;
  // "4 rounds took us 35 min. then we did planks"
  const then = hasTag(line, 'rounds') ? NEXT_SENTENCE.exec(line.text) : null;
  const [before, behind] = then
    ? [cutLine(line, 0, then.index), cutLine(line, then.index + then[0].length)]
    : [];
  if (
    before &&
    behind &&
    hasTag(before, 'rounds') &&
    !hasTag(before, 'exercise') &&
    hasTag(behind, 'exercise') &&
    behind.marks[0]?.tag !== 'rest'
  )
    return [
      { ...before, role: 'part' },
      ...partTurns({ ...behind, role: 'work', isApart: false, isFurther: true }, next),
    ];
  // "Week 1: 5 min walk, 8 x (1 min run, 90 s walk), 5 min walk"
  const first = line.marks.find(({ tag }) => tag === 'exercise' || tag === 'rounds' || SETS.includes(tag));
  if (line.role === 'week' && first && hasTag(line, 'rounds') && next?.role !== 'work') {
    const parts = partTurns({ ...cutLine(line, first.start), role: 'work', isApart: false }, next);
    return parts.length > 1 ? [cutLine(line, 0, first.start), ...parts] : [line];
  }
  const stations = findStations(line);
  if (stations)
    return [
      { ...cutLine(line, 0, stations), role: 'part' },
      { ...cutLine(line, stations), role: 'work', isApart: false, isFurther: true },
    ];
  const starts = line.marks.flatMap((mark, index) =>
    index > 0 && beginsAnew(line, mark, line.marks[index - 1]?.end ?? 0, next)
      ? startOf(line, mark, line.marks[index - 1]?.end ?? 0)
      : [],
  );
  if (starts.length === 0 || !['work', 'part', 'day'].includes(line.role)) return [line];
  return [0, ...starts].map((start, index): PlanLine => {
    const part = cutLine(line, start, starts[index]);
    if (hasTag(part, 'rounds') && !hasTag(part, 'exercise', ...SETS)) return { ...part, role: 'part' };
    if (index > 0) return { ...part, role: areTurns(part) ? 'part' : 'work', isApart: false };
    if (isWarmUp(part)) return { ...part, role: 'part', marks: part.marks.map(toTitle) };
    if (line.role !== 'part' || areTurns(part) || hasTag(part, 'title')) return part;
    // "10 min warm-up, then 4 rounds of:"
    return hasTag(part, 'exercise') ? { ...part, role: 'work' } : { ...part, marks: part.marks.map(toTitle) };
  });
}

/** "Then a lap of the lake" keeps the word that tells when. */
const startOf = ({ text }: PlanLine, { tag, start }: Mark, end: number): number =>
  start - (tag === 'exercise' ? (THEN.exec(text.slice(end, start))?.[0].length ?? 0) : 0);

/** Where the exercises begin of "40 s on, 20 s off, 4 rounds: squats, press-ups, planks". */
function findStations(line: PlanLine): number | undefined {
  const [first, second] = line.marks.filter(({ tag }) => tag === 'exercise');
  if (!first || !second || (line.role !== 'work' && line.role !== 'part')) return undefined;
  const [before, behind] = [cutLine(line, 0, first.start), cutLine(line, first.start)];
  const isTold = hasTag(before, 'rounds') && hasTag(before, 'time') && hasTag(before, 'rest');
  return isTold && !hasTag(behind, ...SETS, 'rest', 'rounds') ? first.start : undefined;
}

const OF_ROUNDS: ReadonlySet<Tag> = new Set(['rounds', 'rest', 'of']);
const EACH = /(?<!\p{L})(?:each|cada)(?!\p{L})/iu;
const OF_DAYS: ReadonlySet<Tag> = new Set(['often', 'day', 'note']);

/** "Three rounds, every other day" says how often all of it is done, and on which days. */
function partRule(line: PlanLine): readonly PlanLine[] | undefined {
  const isOfRounds = ({ tag }: Mark) => OF_ROUNDS.has(tag);
  const [first] = line.marks;
  const isFirst = first !== undefined && isOfRounds(first);
  const at = line.marks.findIndex((mark) => isOfRounds(mark) !== isFirst);
  const areTwo =
    (line.role === 'rule' || line.role === 'part') &&
    hasTag(line, 'rounds') &&
    hasTag(line, 'often', 'day') &&
    // "3 rounds each day" is said of all days.
    !EACH.test(line.text) &&
    line.marks.every(({ tag }) => OF_ROUNDS.has(tag) || OF_DAYS.has(tag)) &&
    line.marks.slice(at).every((mark) => isOfRounds(mark) !== isFirst);
  const start = line.marks[at]?.start;
  if (!areTwo || start === undefined) return undefined;
  const parts = [cutLine(line, 0, start), cutLine(line, start)];
  return parts.map((part) => ({
    ...part,
    text: part.text.replace(/[\s,;]+$/, ''),
    role: hasTag(part, 'rounds') ? 'part' : 'rule',
  }));
}

function beginsAnew(line: PlanLine, mark: Mark, end: number, next: PlanLine | undefined): boolean {
  const gap = line.text.slice(end, mark.start);
  const [before, behind] = [cutLine(line, 0, mark.start), cutLine(line, mark.start)];
  // "Warm up with 5 minutes on the rower, then do 4 sets of squats"
  if (isWarmUp(before) && countExercises(before) === 1 && hasTag(behind, 'sets', 'load') && THEN.test(gap))
    return true;
  // "Warm up on the rower, then 3 rounds of squats and push-ups"
  if (mark.tag === 'rounds' || mark.tag === 'turn' || mark.tag === 'clock') {
    const isWhole = countExercises(behind) > 1 || (countExercises(behind) === 0 && next?.role === 'work');
    // "5x5 squat, superset leg curls and extensions 3x12"
    const isNext =
      mark.tag === 'turn' && hasTag(before, 'sets') && countExercises(behind) > 1 && /[,;.]\s*$/.test(gap);
    return (isNext || (isWhole && THEN.test(gap))) && hasTag(before, 'exercise', 'kind');
  }
  if (isWalkBehind(before, behind) && /[,;).+]\s*(?:\p{L}+\s+){0,2}$/u.test(gap)) return true;
  // "2 rounds of pull-ups and sit-ups, then stretch"
  const isLast = mark.tag === 'exercise' && behind.marks.length === 1;
  const count = countExercises(before);
  // "3 times round with 2 min between, then a lap of the lake"
  return isLast && (count > 1 ? JUST_THEN : THEN).test(gap) && areTurns(before) && count !== 1;
}

const WALK = /^(?:\p{L}+\s+)?(?:walk|camin|anda)/iu;

/** "8 x (1 min run, 90 s walk), 5 min walk" ends with a walk, because nobody walks twice on end. */
function isWalkBehind(before: PlanLine, behind: PlanLine): boolean {
  const rounds = before.marks.findIndex(({ tag }) => tag === 'rounds');
  const within = before.marks.slice(rounds + 1).filter(({ tag }) => tag === 'exercise' || tag === 'note');
  const [walk, ...others] = behind.marks.filter(({ tag }) => tag === 'exercise');
  return (
    rounds >= 0 &&
    within.length > 1 &&
    WALK.test(within.at(-1)?.text ?? '') &&
    others.length === 0 &&
    WALK.test(walk?.text ?? '') &&
    hasTag(behind, 'time', 'distance')
  );
}
