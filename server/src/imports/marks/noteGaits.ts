import type { Mark, MarkedLine } from './tags.ts';

const TREADMILL = /treadmill|caminadora|(?<!\p{L})cinta(?!\p{L})/iu;
const GAIT =
  /^(?:(?:an?|brisk|easy|fast|gentle|steady|incline)\s+)*(?:walk(?:ing)?|jog(?:ging)?|run(?:ning)?)$/i;

/** Gyms know 30 minutes at an incline of 12 and a speed of 3 by these numbers. */
const UPHILL = /^12-3-30$/;

/** "10 min on the treadmill, incline 4, brisk walk" is one exercise. */
export function noteGaits(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const noted: Mark[] = [];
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

function tellUphill(mark: Mark, marks: readonly Mark[]): Mark[] {
  const isNamed = marks.some(({ tag, text }) => tag === 'exercise' && TREADMILL.test(text));
  return [
    { ...mark, tag: isNamed ? 'note' : 'exercise' },
    { ...mark, tag: 'time', text: '30 min', start: mark.end },
  ];
}
