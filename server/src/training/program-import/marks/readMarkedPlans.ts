import { type Mark, type MarkedLine, ROLES, type Role, type Tag, TAGS } from './tags.ts';

/** A line with the way that it stands on the page. */
export type PlacedLine = MarkedLine & { isApart: boolean };

const MARK = /<([a-z]+) ([^<>]*)>/g;

/** "work | <exercise Squat> <sets 3>x<reps 5>" */
export function readMarkedLine(written: string): MarkedLine {
  const [, role = '', marked = ''] = /^(\w+) \| ?(.*)$/.exec(written) ?? [];
  if (!ROLES.includes(role as Role)) throw new Error(`A marked line begins with its role: ${written}`);
  const marks: Mark[] = [];
  let text = '';
  let from = 0;
  for (const { 0: all, 1: tag = '', 2: words = '', index } of marked.matchAll(MARK)) {
    if (!TAGS.includes(tag as Tag)) throw new Error(`"${tag}" is no tag: ${written}`);
    text += marked.slice(from, index);
    marks.push({ tag: tag as Tag, text: words, start: text.length, end: text.length + words.length });
    text += words;
    from = index + all.length;
  }
  return { role: role as Role, text: text + marked.slice(from), marks };
}

/** The plans of a file, which are parted by "===". */
export const readMarkedPlans = (file: string): PlacedLine[][] =>
  file.split(/^===$/m).map((plan) => {
    const lines = plan.trim().split('\n');
    return lines.flatMap((line, index) =>
      line ? { ...readMarkedLine(line), isApart: !lines[index - 1] } : [],
    );
  });
