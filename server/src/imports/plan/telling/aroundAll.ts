import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { AIMS } from '../../marks/tags.ts';
import { readWeekdays } from '../heads.ts';
import type { Telling } from './Telling.ts';
import type { PlanLine } from '../Told.ts';

/** "Cardio: 20 min on the bike at the end" */
const FINALLY =
  /(?<!\p{L})(?:al\s+(?:acabar|terminar|final)|at\s+the\s+end|afterwards|to\s+finish|para\s+(?:acabar|terminar))\W*$/iu;
const AROUND_ALL =
  /(?<!\p{L})(?:al\s+(?:acabar|terminar|final|principio|empezar)|para\s+(?:acabar|terminar|empezar)|antes\s+de\s+empezar|at\s+the\s+(?:end|start)|afterwards|to\s+(?:finish|start)|(?:finish|end|start|begin)\s+(?:off\s+)?(?:(?:each|every|both|the)\s+\p{L}+\s+)?with)(?!\p{L}|\s+(?:de|of)(?!\p{L}))/iu;

const FIRST =
  /(?<!\p{L})(?:first|before(?=\W*(?:[,;]|$)|\s+(?:(?:you|we)\s+(?:start|begin|train|lift)|lifting|training|weights|each|every|all)(?!\p{L}))|to\s+(?:start|warm\s+up)|para\s+(?:empezar|calentar)|antes\s+de)(?!\p{L})/iu;
/** "Each day", and not "each side" */
const EACH =
  /(?<!\p{L})(?:always|siempre|(?:each|every|both|cada|ambos|todos\s+los)\s+(?:\p{L}+\s+)?(?:day|session|workout|time|run|d[ií]a|sesi[oó]n|entren|vez)\p{L}*)(?!\p{L})/iu;
const OF_TITLE = /^\W*(?:warm|cool|cardio|calent|vuelta\s+a\s+la\s+calma|enfri)/iu;

/** "Al acabar, 15 min de bici" below all days ends each of them, also in a list of rules. */
export function isAroundAll(now: Telling, line: PlanLine, index: number): boolean {
  const { units, told } = now;
  const isTold =
    ['work', 'part'].includes(line.role) &&
    hasTag(line, 'exercise') &&
    !hasTag(line, 'day', 'week', 'rounds', 'clock') &&
    !units.slice(index + 1).some((one) => one.role === 'day');
  if (!isTold) return false;
  const isAround =
    AROUND_ALL.test(line.text) || FIRST.test(line.text) || OF_TITLE.test(listTexts(line, 'title').join(' '));
  if (told.filter(({ is }) => is === 'day').length < 2)
    // "First 5 min on the bike to warm up" may stand below all that follows.
    return (
      line.role === 'work' &&
      hasTag(line, 'time') &&
      !hasTag(line, 'sets', 'reps') &&
      now.group?.type !== 'CIRCUIT' &&
      FIRST.test(line.text) &&
      told.some(({ is }) => is === 'entries')
    );
  if (EACH.test(line.text) && isAround) return true;
  const lastDay = units.findLastIndex(({ role }) => role === 'day');
  const start = units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  // Where a day has several paragraphs, this may be the last of them.
  const isBelowDays = !units.slice(lastDay + 1, start).some(({ isApart }) => isApart);
  const isListed = ['rule', 'talk'].includes(units[start]?.role ?? '');
  return isAround && start > lastDay && (isListed || isBelowDays);
}

const HEAD_OF_ALL =
  /(?<!\p{L})(?:(?:each|every|both|all|cada|amb[oa]s)\s+(?:(?:the|los|las)\s+)?(?:\p{L}+\s+)?|tod[oa]s\s+l[oa]s\s+)(?:days?|sessions?|workouts?|d[ií]as?|sesi[oó]n(?:es)?|entrenos?|entrenamientos?)(?!\p{L})/iu;

const DAYS = 7;

/** "Assistance every day:" below several days, with its exercises below */
export function isHeadOfAll({ units, told }: Telling, line: PlanLine, index: number): boolean {
  const [next] = units.slice(index + 1);
  return (
    [0, DAYS].includes(listTexts(line, 'day').flatMap(readWeekdays).length) &&
    next?.role === 'work' &&
    !next.isApart &&
    HEAD_OF_ALL.test(line.text) &&
    !hasTag(line, 'exercise', 'week', 'sets', 'step', 'same', ...AIMS) &&
    new Set(told.flatMap((one) => (one.is === 'entries' && one.day) || [])).size > 1 &&
    !units.slice(index + 1).some(({ role }) => role === 'day')
  );
}

/** "Cardio: 20 min bike" names the bike. */
export function withoutHead(line: PlanLine): PlanLine {
  const [first, ...others] = line.marks;
  const isHead =
    first?.tag === 'exercise' &&
    others.some(({ tag }) => tag === 'exercise') &&
    /^\s*:/.test(line.text.slice(first.end));
  const end = FINALLY.exec(line.text)?.index ?? Infinity;
  const marks = (isHead ? others : line.marks).filter(({ start }) => start < end);
  return { ...line, marks: marks.map((mark) => ({ ...mark, text: mark.text.replace(/^with\s+/i, '') })) };
}

/** "Start with 2 min marching on the spot" above all else */
export const isWarmUp = ({ last, group }: Telling, line: PlanLine): boolean =>
  STARTS.test(line.text) &&
  hasTag(line, 'time') &&
  !hasTag(line, 'sets', 'reps', 'load') &&
  last.length === 0 &&
  !group;
const STARTS = /^\W*(?:start|begin|empieza|empezamos)\s/iu;
