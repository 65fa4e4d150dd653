import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

const LEADING = String.raw`(?:(?:on|of|for|all|the|your|los|el)\s+)*`;
const YOU_DONT = String.raw`(?:that\s+|when\s+)?you(?:\s+don['’]?t|['’]re\s+not|\s+are\s+not)|(?:en\s+)?que\s+no`;
const OTHERS = String.raw`${anyOf`
  (?:other|remaining|off|rest|non\S+|otros|dem[aá]s)\s+(?:days|d[ií]as)
  (?:rest|resto)\s+(?:of|de)\s+(?:the\s+|los\s+)?(?:days|d[ií]as|week|la\s+semana)
  (?:days|d[ií]as)\s+(?:off|(?:in\s+)?between|(?:${YOU_DONT})(?!\p{L})[^,.;]*)
`}(?!\p{L})`;
/** "On the other days" and "el resto de los días" */
export const OTHER_DAYS = new RegExp(String.raw`^\W*${LEADING}${OTHERS}`, 'iu');
const WITHIN = new RegExp(String.raw`(?<!\p{L})${LEADING}${OTHERS}`, 'iu');

/** "Walk for 20 minutes on your off days" tells what is done on them, also where no mark says so. */
export function nameOthers(written: PlanLine): PlanLine {
  const line = {
    ...written,
    marks: written.marks.map((mark) =>
      mark.tag === 'title' && /^cardio$/i.test(mark.text) && hasTag(written, 'time')
        ? { ...mark, tag: 'exercise' as const }
        : mark,
    ),
  };
  const found = line.role === 'work' || line.role === 'rule' ? WITHIN.exec(line.text) : null;
  if (!found || !hasTag(line, 'exercise')) return written;
  const [text] = found;
  const [start, end] = [found.index, found.index + text.length];
  const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
  if (!hasTag({ marks: others }, 'exercise')) return written;
  // "Three times a week, and on the other days a walk" is parted first.
  if (line.role === 'work' || !hasTag({ marks: others }, 'day', 'often'))
    return { ...line, role: 'day', marks: [{ tag: 'day', text, start: 0, end: 0 }, ...others] };
  const day: Mark = { tag: 'day', text, start, end };
  return { ...line, marks: [...others, day].toSorted((one, other) => one.start - other.start) };
}
