import { hasTag } from '../../marks/MarkedLine.ts';
import { type Role, SETS } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { addWork } from './addWork.ts';
import { type Now, tellWhen } from './Now.ts';
import { isCalledSo } from './readHead.ts';

const AT =
  /(?<!\p{L}|(?:not|except|but|salvo|menos)\s)(?:at\s+the\s+end\s+of|after|on|al\s+final\s+del?|despu[eé]s\s+del?|en)\s+(?=((?:\p{L}+|\d(?!\d|\s*x))(?:(?:\s*[,/&+]\s*|\s+)(?:\p{L}+|\d(?!\d|\s*x)))*))/giu;
const JOINED = /\s*[,/&+]\s*|\s+(?:and|y)\s+/iu;
const DAYS =
  /(?<!\p{L})(?:the|days?|workouts?|sessions?|los|las|el|la|d[ií]as?|sesi\p{L}+|entrenos?)(?!\p{L})/giu;

/** "Abs at the end of A and C, 3x20" below all days is done on these two. */
export function tellAtDays(now: Now, line: PlanLine): boolean {
  const heads = [...new Set(now.facts.flatMap(({ is, head }) => (is === 'day' && head ? head : [])))];
  const [name] = line.marks.filter(({ tag }) => tag === 'exercise');
  if (heads.length < 2 || !name || !ROLES.has(line.role) || !hasTag(line, ...SETS)) return false;
  for (const { 0: at, 1: named = '', index } of line.text.matchAll(AT)) {
    const called = named.split(JOINED).map((one) => one.replaceAll(DAYS, '').trim());
    const days = called.map((one) =>
      one ? heads.filter((head) => isCalledSo(`${head.name} ${head.title}`, one)) : [],
    );
    if (index < name.end || days.some(({ length }) => length === 0)) continue;
    const end = index + at.length + named.length;
    const said = { ...line, marks: line.marks.filter((mark) => mark.end <= index || mark.start >= end) };
    Object.assign(now, { group: undefined, cue: undefined });
    for (const head of new Set(days.flat())) {
      const { length } = now.facts;
      addWork(now, said, { weeks: now.weeks, head }, line);
      for (const fact of now.facts.slice(length))
        if (fact.is === 'work') fact.when = tellWhen(line) ?? 'after';
    }
    return true;
  }
  return false;
}
const ROLES: ReadonlySet<Role> = new Set(['work', 'more', 'rule']);
