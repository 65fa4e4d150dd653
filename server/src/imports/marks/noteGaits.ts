import type { Mark, MarkedLine } from './tags.ts';

const TREADMILL = /treadmill|caminadora|(?<!\p{L})cinta(?!\p{L})/iu;
const GAIT =
  /^(?:(?:an?|brisk|easy|fast|gentle|steady|incline)\s+)*(?:walk(?:ing)?|jog(?:ging)?|run(?:ning)?)$/i;

const INCLINE = /^\s+((?:con\s+|en\s+)?(?:inclinad[oa]|inclinaci[oó]n)|(?:on\s+an?\s+)?incline)(?!\p{L})/iu;
/** Gyms know 30 minutes at an incline of 12 and a speed of 3 by these numbers. */
const UPHILL = /^12-3-30$/;

/** "10 min on the treadmill, incline 4, brisk walk" is one exercise. */
export function noteGaits(line: MarkedLine): MarkedLine {
  const { text } = line;
  const noted: Mark[] = [];
  const marks = line.marks.flatMap((mark, index) => noteIncline(line, mark, line.marks[index + 1]));
  for (const [index, mark] of marks.entries()) {
    const before = noted.at(-1);
    const treadmill = noted.findLast(({ tag }) => tag === 'exercise');
    const isGait =
      mark.tag === 'exercise' &&
      GAIT.test(mark.text) &&
      TREADMILL.test(treadmill?.text ?? '') &&
      // "Treadmill: walk 5 min, run 1 min"
      noted.some(({ tag }) => tag === 'time' || tag === 'distance') &&
      marks.slice(index + 1).every(({ tag }) => tag === 'note');
    const isJoined = isGait && before?.tag === 'note' && !text.slice(before.end, mark.start).trim();
    if (isJoined) noted.pop();
    const start = isJoined ? before.start : mark.start;
    noted.push(isGait ? { tag: 'note', start, end: mark.end, text: text.slice(start, mark.end) } : mark);
  }
  return {
    ...line,
    marks: noted.flatMap((mark) => (UPHILL.test(mark.text) ? tellUphill(mark, noted) : mark)),
  };
}

/** Also in a line that is said of all days, where other words tell nothing. */
function noteIncline({ text }: MarkedLine, mark: Mark, next: Mark | undefined): Mark[] {
  const [all = '', said = ''] =
    (mark.tag === 'exercise' &&
      TREADMILL.test(mark.text) &&
      INCLINE.exec(text.slice(mark.end, next?.start))) ||
    [];
  const end = mark.end + all.length;
  return said ? [mark, { tag: 'note', text: said, start: end - said.length, end }] : [mark];
}

function tellUphill(mark: Mark, marks: readonly Mark[]): Mark[] {
  const isNamed = marks.some(({ tag, text }) => tag === 'exercise' && TREADMILL.test(text));
  return [
    { ...mark, tag: isNamed ? 'note' : 'exercise' },
    { ...mark, tag: 'time', text: '30 min', start: mark.end },
  ];
}
