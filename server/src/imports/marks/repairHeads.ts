import { beginsDay } from '../tables/cellWords.ts';
import type { Mark, MarkedLine } from './tags.ts';

const NUMBERED = /^(\W*)((\p{L}[\p{L} ]{1,20}?)\s*#?(\d))\W*$/u;
const LETTERED = /^(\W*)((?:(\p{L}[\p{L} ]{1,20})\s)?([A-F]))\s*(?::|[-–—]\s)/u;
const OF_DAY =
  /^(?:sets?|rounds?|parts?|blocks?|phases?|circuits?|supersets?|exercises?|levels?|groups?|weeks?|tabata|series?|rondas?|partes?|bloques?|fases?|circuitos?|ejercicios?|grupos?|semanas?)$/i;

interface Head {
  name: string;
  count: number;
  label: Mark;
}

function readHead({ role, text }: MarkedLine, next: MarkedLine | undefined): Head | undefined {
  const isOpen = ['work', 'part', 'more'].includes(next?.role ?? '') && !NUMBERED.test(next?.text ?? '');
  const [all, gap = '', written = '', name = '', count = ''] =
    (isOpen && NUMBERED.exec(text)) || LETTERED.exec(text) || [];
  if (!all || role === 'part' || role === 'week' || role === 'rule' || OF_DAY.test(name.trim()))
    return undefined;
  return {
    name: name.trim().toLowerCase(),
    count: Number(count) || ' ABCDEF'.indexOf(count),
    label: { tag: 'day', text: written, start: gap.length, end: gap.length + written.length },
  };
}

/** "Push A" above its exercises, and further down "Pull A", is no title of the plan. */
function repairFirst<Line extends MarkedLine & { isApart: boolean }>(
  lines: readonly Line[],
): readonly Line[] {
  const [first, next, ...others] = lines;
  const isHead = ({ role, marks }: MarkedLine) => role === 'day' && marks.every(({ tag }) => tag === 'title');
  const isFirst =
    first?.role === 'title' &&
    next?.role === 'work' &&
    !next.isApart &&
    first.marks.every(({ tag }) => tag === 'title') &&
    beginsDay(first.text) &&
    others.some((line) => isHead(line) && beginsDay(line.text));
  return isFirst ? [{ ...first, role: 'day' }, next, ...others] : lines;
}

/** "Swim 1" and further down "Swim 2" are two days, and so are "A: 5 km" and "B: 6x400 m" where others say "Monday A". */
export function repairHeads<Line extends MarkedLine & { isApart: boolean }>(
  written: readonly Line[],
): Line[] {
  const lines = repairFirst(written);
  const heads = lines.map((line, index) => readHead(line, lines[index + 1]));
  const isPlanned = lines.some(
    ({ marks }) =>
      marks.some(({ tag }) => tag === 'day') &&
      marks.some(({ tag, text }) => tag === 'title' && /^[A-F]$/.test(text)),
  );
  const isCounted = (name: string) => {
    const counts = heads.flatMap((head) => (head?.name === name ? head.count : []));
    return (
      counts.length > 1 && counts.every((count, index) => count === index + 1) && (name !== '' || isPlanned)
    );
  };
  return lines.map((line, index) => {
    const head = heads[index];
    if (!head || !isCounted(head.name)) return line;
    const others = line.marks.filter(({ start }) => start >= head.label.end);
    return { ...line, role: 'day', marks: [head.label, ...others] };
  });
}
