/*
 * Reads a list of numbers behind the first exercise of a work line as its reps. findReps cuts the
 * list out of the marks that overlap it, and joinGoal then turns a load behind "up to" into a
 * note. Lines without a name or such a list come back unchanged.
 */
import type { Mark, MarkedLine, Tag } from './tags.ts';

/**
 * Three numbers make a list, or two if they are equal and joined by a bare comma: "5,5" counts and
 * "5,3" doesn't.
 */
const LIST = /^\s*[:–-]?\s*(\d{1,2}(?:\s*[,/]\s*\d{1,2}){2,}|(\d{1,2})(?:,\2)+)(?![\d%]|\s*(?:kg|lb))/iu;

const GOAL = /(?:up\s+to|building\s+to|subiendo\s+(?:a|hasta)|hasta)\s*$/iu;
const VAGUE: readonly Tag[] = ['note', 'step', 'load'];

/** "Deadlifts 5,5,5,3,3 work up to 160" */
export function findReps(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const [name, next] = [marks[at], marks[at + 1]];
  const found = LIST.exec(text.slice(name?.end, next && VAGUE.includes(next.tag) ? next.end : next?.start));
  const [all = '', words = ''] = found ?? [];
  if (role !== 'work' || !name || !found) return line;
  const end = name.end + all.length;
  // In "Deadlifts 5,5,5,3,3" the name ends at 9 and the match with its space is 10 long, so the
  // reps run from 10 to 19.
  const reps: Mark = { tag: 'reps', text: words, start: end - words.length, end };
  // "5,5,5 work up to" is no note as a whole.
  const others = marks.flatMap((mark) =>
    mark.start >= end || mark.end <= reps.start
      ? mark
      : { ...mark, tag: 'note' as const, start: end, text: text.slice(end, mark.end).trim() },
  );
  // The step above gives one mark for each, so `at` still points at the name.
  return { ...line, marks: joinGoal(text, others.toSpliced(at + 1, 0, reps)) };
}

/** "Work up to 160" isn't lifted in all sets. */
function joinGoal(text: string, marks: readonly Mark[]): readonly Mark[] {
  const at = marks.findIndex(({ tag, start }) => tag === 'load' && GOAL.test(text.slice(0, start)));
  const goal = marks[at];
  if (!goal) return marks;
  const before = marks[at - 1];
  // Without a note before the goal, the words since the last mark are taken in, so "work up to"
  // isn't lost.
  const start = before?.tag === 'note' ? before.start : (before?.end ?? 0);
  const words = text.slice(start, goal.end);
  const note: Mark = {
    tag: 'note',
    text: words.trim(),
    start: goal.end - words.trimStart().length,
    end: goal.end,
  };
  return [...marks.slice(0, before?.tag === 'note' ? at - 1 : at), note, ...marks.slice(at + 1)];
}
