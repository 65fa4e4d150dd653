import { namesDish } from '../recipes/namesDish.ts';
import { type LearnedChoice, learnChoice } from './learnChoice.ts';
import { describeFoods } from './describeFoods.ts';
import type { FoodRole, MarkedText } from './readMarkedFoods.ts';

/** A sentence means much the same without those around it. */
const SENTENCE = /[^.;!?\n]+[.;!?\n]*/g;

function toSentences({ text, marks }: MarkedText): MarkedText[] {
  const sentences = [...text.matchAll(SENTENCE)];
  if (sentences.length < 2) return [];
  return sentences.map(({ 0: said, index }) => ({
    text: said,
    marks: marks
      .filter(({ start, end }) => start >= index && end <= index + said.length)
      .map(({ role, start, end }) => ({ role, start: start - index, end: end - index })),
  }));
}

const join = (one: MarkedText, between: string, other: MarkedText): MarkedText => {
  const by = one.text.length + between.length;
  return {
    text: one.text + between + other.text,
    marks: [
      ...one.marks,
      ...other.marks.map((mark) => ({ ...mark, start: mark.start + by, end: mark.end + by })),
    ],
  };
};

/** In letters */
const SHORT = 50;
const isPlainWish = ({ marks }: MarkedText) =>
  marks.length > 0 && marks.every(({ role }) => role === 'wished');

/** "No nuts" means the same before, behind and right beside a wish. */
function besideWishes(texts: readonly MarkedText[]): MarkedText[] {
  const short = texts.filter(({ text }) => text.length < SHORT);
  const wishes = short.filter(isPlainWish);
  return short
    .filter((one) => !isPlainWish(one))
    .flatMap((one, at) => {
      const [before = one, behind = one] = [
        wishes[(at * 7) % wishes.length],
        wishes[(at * 7 + 3) % wishes.length],
      ];
      return at % 2 === 0
        ? [join(before, ', ', one), join(one, ' ', behind)]
        : [join(before, ' ', one), join(one, ', ', behind)];
    });
}

export const learnFoodRoles = (texts: readonly MarkedText[]): LearnedChoice<FoodRole> =>
  learnChoice(
    [...texts, ...texts.flatMap(toSentences), ...besideWishes(texts)].flatMap(({ text, marks }) =>
      describeFoods(text).map(({ name, start, end, features }) => {
        const mark = marks.find((one) => one.start < end && start < one.end);
        // "Lentil {soup}" is wished for, though only the lentils are marked.
        return { features, choice: mark?.role ?? (namesDish(name) ? 'wished' : 'none') };
      }),
    ),
  );
