import { createTagger } from '../../../understanding/learnSequence.ts';
import { keepTogether } from './keepTogether.ts';
import type { LearnedMarks } from './learnMarks.ts';
import { listLineFeatures, lookBackAtLines } from './lineFeatures.ts';
import { type Mark, type MarkedLine, NONE } from './tags.ts';
import { toWords } from './toWords.ts';
import { listWordFeatures, lookBackAtWords } from './wordFeatures.ts';

/** Marks what the lines of a plan do, and what their words say. */
export type Marker = <Line extends { text: string; isApart: boolean }>(
  lines: readonly Line[],
) => (Line & MarkedLine)[];

export function createMarker(learned: LearnedMarks, isName: (word: string) => boolean): Marker {
  const toRoles = createTagger(learned.roles, lookBackAtLines);
  const toTags = createTagger(learned.words, lookBackAtWords);
  return (lines) => {
    const roles = toRoles(listLineFeatures(lines));
    return lines.map((line, index) => {
      const { text } = line;
      const role = roles[index] ?? 'talk';
      const words = role === 'talk' ? [] : toWords(text);
      const tags = keepTogether(words, toTags(listWordFeatures(words, role, isName)));
      const marks: Mark[] = [];
      for (const [at, { start, end }] of words.entries()) {
        const tag = tags[at] ?? NONE;
        if (tag === NONE) continue;
        const last = marks.at(-1);
        const isSame = last?.tag === tag && tags[at - 1] === tag;
        const mark = { tag, start: isSame ? last.start : start, end };
        marks.splice(isSame ? -1 : marks.length, 1, { ...mark, text: text.slice(mark.start, end) });
      }
      return { ...line, role, marks };
    });
  };
}
