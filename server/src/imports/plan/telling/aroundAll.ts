import { hasTag } from '../../marks/MarkedLine.ts';
import type { Telling } from './Telling.ts';
import type { PlanLine } from '../Told.ts';

/** "Cardio: 20 min on the bike at the end" */
const FINALLY =
  /(?<!\p{L})(?:al\s+(?:acabar|terminar|final)|at\s+the\s+end|afterwards|to\s+finish|para\s+(?:acabar|terminar))\W*$/iu;
const AT_END_OF_ALL =
  /^\W*(?:al\s+(?:acabar|terminar|final)|para\s+(?:acabar|terminar)|at\s+the\s+end|afterwards|to\s+finish)(?!\p{L}|\s+(?:de|of)(?!\p{L}))/iu;
const AROUND_ALL =
  /(?<!\p{L})(?:al\s+(?:acabar|terminar|final|principio|empezar)|para\s+(?:acabar|terminar|empezar)|antes\s+de\s+empezar|at\s+the\s+(?:end|start)|afterwards|to\s+(?:finish|start)|(?:finish|end|start|begin)\s+(?:off\s+)?(?:(?:each|every)\s+\p{L}+\s+)?with)(?!\p{L}|\s+(?:de|of)(?!\p{L}))/iu;

/** "Al acabar, 15 min de bici" below all days ends each of them, also in a list of rules. */
export function isAroundAll({ units, told }: Telling, line: PlanLine, index: number): boolean {
  const start = units.slice(0, index + 1).findLast(({ isApart }) => isApart);
  return (
    (line.isApart
      ? line.role === 'work'
      : ['rule', 'talk'].includes(start?.role ?? '') && ['work', 'part'].includes(line.role)) &&
    (line.isApart ? AT_END_OF_ALL : AROUND_ALL).test(line.text) &&
    hasTag(line, 'exercise') &&
    !hasTag(line, 'day', 'week') &&
    told.filter(({ is }) => is === 'day').length > 1 &&
    !units.slice(index + 1).some((one) => one.role === 'day')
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
  return { ...line, marks: (isHead ? others : line.marks).filter(({ start }) => start < end) };
}
