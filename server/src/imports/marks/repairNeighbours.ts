import type { Mark, MarkedLine, Tag } from './tags.ts';

type Called = readonly [tag: Tag, words: RegExp];

const NUMBER = /^\d{1,3}(?:[.,]\d+)?$/;
const TIMES = /^\s*[x×]\s*$/i;
const SPACE = /^\s*$/;

/** Two neighbours that can't both be meant as they were marked, and what they are: two others, or one. */
const MISTAKEN: readonly (readonly [
  first: Called,
  between: RegExp,
  second: Called,
  are: Tag | readonly [Tag, Tag],
])[] = [
  // "Nordics 2x5"
  [['sets', NUMBER], TIMES, ['sets', NUMBER], ['sets', 'reps']],
  // "Pelvic floor squeezes 10 x 5 sec"
  [['reps', NUMBER], TIMES, ['time', /\d/], ['sets', 'time']],
  // "100 squats"
  [['note', /^\d{2,3}$/], SPACE, ['exercise', /./], ['reps', 'exercise']],
  // "Pull-ups 4x5 weighted"
  [['reps', /./], SPACE, ['exercise', /^(?:weighted|lastrad[oa]s?)$/i], ['reps', 'note']],
  // "5 x max in 30 s"
  [['reps', /m[aá]x/i], /^\s*(?:in|en)\s*$/i, ['rest', /\d/], ['reps', 'time']],
  // "kg 10" in a table's cell
  [['load', /^(?:kgs?|lbs?)$/i], SPACE, ['reps', NUMBER], 'load'],
  // "1x5 @ 125, 130, 135"
  [['load', /\d$/], /^\s*,\s*$/, ['tempo', NUMBER], 'load'],
  // "Add a rep, 2 sec on the L-sit"
  [['step', /\d$/], SPACE, ['rest', /^\p{L}+$/u], 'step'],
  // "Last set drop x2" is made lighter twice.
  [['kind', /drop/i], TIMES, ['reps', /^[2-4]$/], 'kind'],
];

/** "With the two dumbbells" */
const ONLY_COUNTED =
  /^\D*(?:[12]|one|two|un[ao]?|dos)\s+(?:dumbbells?|dbs?|mancuernas?|kettlebells?|kbs?|pesas?)\D*$/iu;

const OR = /(?<!\p{L})(or|o)\s+(?:(?:the|some|an?|el|la|una?)\s+)?$/iu;

/** "Nordics 2x5 or curls 3x10" */
function findOr(mark: Mark, before: readonly Mark[], text: string): readonly Mark[] {
  const from = before.at(-1)?.end ?? 0;
  const found = OR.exec(text.slice(from, mark.start));
  if (!found?.[1] || mark.tag !== 'exercise' || !before.some(({ tag }) => tag === 'exercise')) return [mark];
  const start = from + found.index;
  return [{ tag: 'or', text: found[1], start, end: start + found[1].length }, mark];
}

/** Reads words again that mean something else beside each other. */
export function repairNeighbours(line: MarkedLine): MarkedLine {
  const { text } = line;
  const marks: Mark[] = [];
  for (const mark of line.marks) {
    const before = marks.at(-1);
    const are =
      before &&
      MISTAKEN.find(
        ([[tag, words], between, [other, others]]) =>
          tag === before.tag &&
          other === mark.tag &&
          words.test(before.text) &&
          others.test(mark.text) &&
          between.test(text.slice(before.end, mark.start)),
      )?.[3];
    if (!are) marks.push(...findOr(mark, marks, text));
    else if (typeof are === 'string')
      marks.splice(-1, 1, {
        tag: are,
        text: text.slice(before.start, mark.end),
        start: before.start,
        end: mark.end,
      });
    else marks.splice(-1, 1, { ...before, tag: are[0] }, { ...mark, tag: are[1] });
  }
  return {
    ...line,
    marks: marks.map((mark, index) =>
      mark.tag === 'load' && ONLY_COUNTED.test(mark.text)
        ? { ...mark, tag: 'note' }
        : readAdded(mark, marks[index + 1], text),
    ),
  };
}

/** "Pull-ups +5 3x6" are done with 5 kg more. */
const readAdded = (mark: Mark, next: Mark | undefined, text: string): Mark =>
  mark.tag === 'reps' &&
  next?.tag === 'sets' &&
  NUMBER.test(mark.text) &&
  /\p{L}\s+\+$/u.test(text.slice(0, mark.start)) &&
  SPACE.test(text.slice(mark.end, next.start))
    ? { ...mark, tag: 'load' }
    : mark;
