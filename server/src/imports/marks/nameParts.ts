import { MUSCLES } from './repairHeads.ts';
import type { MarkedLine, Role } from './tags.ts';

const BLOCK = /^\W*((?:block|bloque|pair|pareja|part|parte)\s+(?:\d|[A-F]))\W+(\d\s*(?:sets?|series?))\W*$/iu;

/** "Block 1 - 3 sets" above all else is a part as "block 2 - 3 sets" is. */
function nameFirstBlock<Line extends MarkedLine>(line: Line): Line {
  const [, title = '', sets = ''] = (line.role === 'title' && BLOCK.exec(line.text)) || [];
  return title ? headWith(line, 'part', title, sets) : line;
}

function headWith<Line extends MarkedLine>(line: Line, role: Role, title: string, sets: string): Line {
  const start = line.text.indexOf(title);
  const from = line.text.indexOf(sets, start + title.length);
  return {
    ...line,
    role,
    marks: [
      { tag: 'title', text: title, start, end: start + title.length },
      { tag: 'sets', text: sets, start: from, end: from + sets.length },
    ],
  };
}

const OF_EACH_SETS =
  /^\W*(\p{L}[\p{L}\s&+]{2,30}?)\s*[-–:(,]+\s*(\d\s*(?:sets?|series?))\s+(?:(?:of|on|for|de|en|por|per)\s+)?(?:each|every|everything|all|exercise|cada|todo|ejercicio)(?:\s+(?:one|exercise|un[oa]|ejercicio))?(?:\s+(?:unless|except|salvo|menos)\s.*)?\W*$/iu;

/** "Legs (3 sets each)" above exercises that tell only their repetitions */
function nameHeadOfSets<Line extends MarkedLine>(line: Line, next: MarkedLine | undefined): Line {
  const isAbove =
    next?.role === 'work' &&
    next.marks.some(({ tag }) => tag === 'exercise') &&
    !next.marks.some(({ tag }) => tag === 'sets');
  const [, title = '', sets = ''] =
    (isAbove && ['title', 'work', 'more'].includes(line.role) && OF_EACH_SETS.exec(line.text)) || [];
  return title ? headWith(line, 'day', title, sets) : line;
}

const BETWEEN = /\s*(?:,|&|\+|\/|\s(?:and|y)\s)\s*/iu;
const MIDDLE = /^(?:abs|core|abdominales)$/i;

/** "Back and bis" above its exercises is a day as "legs and shoulders" is. */
function nameByMuscles<Line extends MarkedLine>(line: Line, next: MarkedLine | undefined): Line {
  const [first = '', ...others] = line.text.replace(/\W+$/u, '').split(BETWEEN);
  const isHead =
    line.role === 'work' &&
    next?.role === 'work' &&
    MUSCLES.test(first.trim()) &&
    others.length > 0 &&
    others.every((name) => MUSCLES.test(name) || MIDDLE.test(name));
  return isHead
    ? { ...line, role: 'day', marks: line.marks.map((mark) => ({ ...mark, tag: 'title' as const })) }
    : line;
}

/** Heads of days and blocks that look like their first exercise or the plan's name. */
export const nameParts = <Line extends MarkedLine>(lines: readonly Line[]): Line[] =>
  lines.map((line, index) => {
    const next = lines[index + 1];
    return nameByMuscles(nameHeadOfSets(nameFirstBlock(line), next), next);
  });
