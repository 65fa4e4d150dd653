import type { Mark, Tag } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

/** A word that says nothing by itself, or one with its mark. */
export type Word = string | readonly [Tag, string];

/** What stands before all that is done. */
export const HEADS: readonly Tag[] = ['number', 'day', 'week', 'often'];

/** Writes the line anew behind what it begins with. */
export function writeWords(line: PlanLine, heads: readonly Mark[], words: readonly Word[]): PlanLine {
  const from = heads.at(-1)?.end ?? 0;
  let text = from ? `${line.text.slice(0, from)}: ` : '';
  const marks = [...heads];
  for (const word of words) {
    const said = typeof word === 'string' ? word : word[1];
    if (typeof word !== 'string')
      marks.push({ tag: word[0], text: said, start: text.length, end: text.length + said.length });
    text += said;
  }
  return { ...line, text: text.replace(/, $/, ''), marks };
}

/** What a line says, to be written elsewhere. */
export const toWords = ({ text, marks }: Pick<PlanLine, 'text' | 'marks'>): Word[] => [
  ...marks.flatMap((mark, index): Word[] => [
    text.slice(marks[index - 1]?.end ?? 0, mark.start),
    [mark.tag, mark.text],
  ]),
  text.slice(marks.at(-1)?.end ?? 0),
];
