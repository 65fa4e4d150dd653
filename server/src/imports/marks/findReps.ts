import type { Mark, MarkedLine, Tag } from './tags.ts';

const LIST = /^\s*[:–-]?\s*(\d{1,2}(?:\s*[,/]\s*\d{1,2}){2,})(?![\d%]|\s*(?:kg|lb))/iu;

const VAGUE: readonly Tag[] = ['note', 'step'];

/** "Deadlifts 5,5,5,3,3 work up to 160" */
export function findReps(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const [name, next] = [marks[at], marks[at + 1]];
  const found = LIST.exec(text.slice(name?.end, next && VAGUE.includes(next.tag) ? next.end : next?.start));
  const [all = '', words = ''] = found ?? [];
  if (role !== 'work' || !name || !found) return line;
  const end = name.end + all.length;
  const reps: Mark = { tag: 'reps', text: words, start: end - words.length, end };
  // "5,5,5 work up to" is no note as a whole.
  const others = marks.flatMap((mark) =>
    mark.start >= end || mark.end <= reps.start
      ? mark
      : { ...mark, tag: 'note' as const, start: end, text: text.slice(end, mark.end).trim() },
  );
  return { ...line, marks: others.toSpliced(at + 1, 0, reps) };
}
