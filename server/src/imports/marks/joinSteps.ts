import type { Mark, MarkedLine, Tag } from './tags.ts';

const MORE =
  /^(?:(?:kgs?|kilos?|lbs?)\s+)?(?:m[aá]s|more|heavier|longer|further|extra|menos|less|lighter|shorter)$/iu;
const MEASURED: readonly Tag[] = ['load', 'time', 'distance'];
const UNIT = /^(?:secs?|seconds?|segs?|segundos?|mins?|minutes|minutos)$/iu;

/** "10 kg more" and "5 min longer" change what is done, and so does "2 sec" behind "add 1 rep". */
export function joinSteps(line: MarkedLine): MarkedLine {
  const joined: Mark[] = [];
  for (const mark of line.marks) {
    const before = joined.at(-1);
    const isMore = before && MEASURED.includes(before.tag) && mark.tag === 'step' && MORE.test(mark.text);
    const isUnit = before?.tag === 'step' && /\d$/.test(before.text) && UNIT.test(mark.text);
    if (before && (isMore || isUnit) && !line.text.slice(before.end, mark.start).trim())
      joined.splice(-1, 1, {
        tag: 'step',
        start: before.start,
        end: mark.end,
        text: line.text.slice(before.start, mark.end),
      });
    else joined.push(mark);
  }
  return { ...line, marks: joined };
}
