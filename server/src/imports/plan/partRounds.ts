import { cutLine, hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

/** "20 min walk, 3 rounds of 10 squats and 8 dips, then stretch" is done in three parts. */
export function partRounds(line: PlanLine): PlanLine[] {
  const rounds = line.marks.find(({ tag }) => tag === 'rounds');
  if (!rounds || !['work', 'part', 'day', 'week'].includes(line.role)) return [line];
  const { from, to } = findRound(line, rounds);
  const starts = [0, ...(from ? [from] : []), ...(to ? [to] : [])];
  const [week] = hasTag(line, 'day') ? [] : line.marks.filter(({ tag }) => tag === 'week');
  return starts.map((start, index) => {
    const part = cutLine(line, start, starts[index + 1]);
    if (index === 0) return part;
    return week
      ? { ...inWeek(part, week.text), isApart: false }
      : { ...part, role: 'work' as const, isApart: false };
  });
}

/** "X 8" and "do it twice" */
const AGAIN =
  /(?:[x×]\s*\d+|(?<!\p{L})(?:do\s+(?:it|that|this)|repeat\p{L}*(?:\s+(?:it|that|this))?|h[aá]zlo|rep[ií]t\p{L}*)\s+(?:twice|\S+\s+(?:times|veces)))\W*$/iu;
const BEHIND_THEN = /(?<=(?<!\p{L})(?:then|luego|despu[eé]s)\s+)\S/iu;

/** Where what is done several times begins and ends, if something else stands before or behind it. */
function findRound(
  { text, marks }: PlanLine,
  rounds: Mark,
): { from?: number | undefined; to?: number | undefined } {
  const exercises = marks.filter(({ tag }) => tag === 'exercise');
  const behind = exercises.filter(({ start }) => start > rounds.start);
  const before = exercises.filter(({ end }) => end <= rounds.start);
  // "5 min walk, 1 min run, 2 min walk x 8, 5 min walk"
  const isLast = AGAIN.test(text.slice(0, rounds.end)) && !/^\s*\(?\s*\d/.test(text.slice(rounds.end));
  if (isLast && before.length > 1) {
    const then = text.slice(0, rounds.start).search(BEHIND_THEN);
    const first =
      then > 0
        ? before.findIndex(({ start }) => start >= then)
        : before.findLastIndex((one, index) => isNamedIn(one, before.slice(index + 1))) + 1;
    return {
      ...(first > 0 && { from: aimStart(text, marks, before[first], before[first - 1]) }),
      ...(behind.length > 0 && { to: rounds.end }),
    };
  }
  const from = before.length > 0 && behind.length > 0 ? { from: rounds.start } : {};
  // "2 x (1 min run, 1 min walk, 3 min run, 3 min walk), 5 min walk"
  const [bracket] = /^\s*[x×]?\s*\([^)]*\)/i.exec(text.slice(rounds.end)) ?? [];
  const end = rounds.end + (bracket?.length ?? 0);
  if (bracket) return { ...from, ...(behind.some(({ start }) => start > end) && { to: end }) };
  const last = behind.find(
    (one, index) =>
      index > 1 &&
      (/(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu.test(text.slice(behind[index - 1]?.end, one.start)) ||
        // "6 x 1 min run / 2 min walk, 5 min walk"
        isNamedIn(one, behind.slice(0, index))),
  );
  return { ...from, ...(last && { to: aimStart(text, marks, last, rounds) }) };
}

const WALKED = /^(?:\p{L}+\s)?(?:walk|camin|andar|andando)\p{L}*$/iu;

const isNamedIn = ({ text }: Mark, others: readonly Mark[]): boolean =>
  others.some(
    (one) => one.text.toLowerCase() === text.toLowerCase() || (WALKED.test(one.text) && WALKED.test(text)),
  );

/** "5 min walk" begins with its time. */
function aimStart(text: string, marks: readonly Mark[], name?: Mark, before?: Mark): number | undefined {
  const aim = name && marks[marks.indexOf(name) - 1];
  const isFirst =
    aim &&
    aim.tag !== 'exercise' &&
    aim.start >= (before?.end ?? 0) &&
    !/[,;]/.test(text.slice(aim.end, name.start));
  return isFirst ? aim.start : name?.start;
}
