import { beginsDay } from '../tables/cellWords.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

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

/** "Swim A" and "swim B" */
const isNextLetter = (first: string, next: string): boolean => {
  const [one, other] = [first, next].map((text) =>
    text
      .toLowerCase()
      .replaceAll(/[^\p{L}\s]+/gu, '')
      .trim(),
  );
  return one?.endsWith(' a') === true && `${one.slice(0, -1)}b` === other;
};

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
    others.some(
      (line) =>
        isHead(line) &&
        ((beginsDay(first.text) && beginsDay(line.text)) || isNextLetter(first.text, line.text)),
    );
  return isFirst ? [{ ...first, role: 'day' }, next, ...others] : lines;
}

const MOVED = /^(?:run|jog|walk|swim|bike|ride|row|correr|nadar|bici|caminar|remo)$/i;

/** "Run 5 km" above "squats 3x8" is done with them. */
function repairMoves<Line extends MarkedLine & { isApart: boolean }>(
  lines: readonly Line[],
): readonly Line[] {
  const isHead = ({ role, marks: [first, ...others] }: MarkedLine) =>
    role === 'day' && first?.tag === 'day' && MOVED.test(first.text) && hasSome(others, ...AIMS);
  if (lines.filter(({ role }) => role === 'day').length !== 1) return lines;
  return lines.map((line, index) => {
    const next = lines[index + 1];
    if (!isHead(line) || next?.role !== 'work' || next.isApart) return line;
    const marks = line.marks.map((mark): Mark => (mark.tag === 'day' ? { ...mark, tag: 'exercise' } : mark));
    return { ...line, role: 'work', marks };
  });
}
const hasSome = (marks: readonly Mark[], ...tags: readonly Tag[]) =>
  marks.some(({ tag }) => tags.includes(tag));

/** "Swim 1" and further down "Swim 2" are two days, and so are "A: 5 km" and "B: 6x400 m" where others say "Monday A". */
export function repairHeads<Line extends MarkedLine & { isApart: boolean }>(
  written: readonly Line[],
): Line[] {
  const lines = repairMoves(repairFirst(written));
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
