import { type Learned, type Lesson, learnSequence } from '../../../understanding/learnSequence.ts';
import { listLineFeatures, lookBackAtLines } from './lineFeatures.ts';
import type { PlacedLine } from './readMarkedPlans.ts';
import { type MarkedLine, NONE, type Role, type Tag, type WordTag } from './tags.ts';
import { toWords } from './toWords.ts';
import { listWordFeatures, lookBackAtWords } from './wordFeatures.ts';

/** What was learned of marked plans: the role of each line, and then what its words say. */
export interface LearnedMarks {
  roles: Learned<Role>;
  words: Learned<WordTag>;
}

const tagOf = ({ marks }: MarkedLine, start: number): Tag | typeof NONE =>
  marks.find((mark) => start >= mark.start && start < mark.end)?.tag ?? NONE;

export function learnMarks(
  plans: readonly (readonly PlacedLine[])[],
  isName: (word: string) => boolean,
): LearnedMarks {
  const roles = plans.map((plan): Lesson<Role> => ({
    steps: listLineFeatures(plan),
    tags: plan.map(({ role }) => role),
  }));
  const words = plans.flat().map((line): Lesson<WordTag> => {
    const found = toWords(line.text);
    return {
      steps: listWordFeatures(found, line.role, isName),
      tags: found.map(({ start }) => tagOf(line, start)),
    };
  });
  return {
    roles: learnSequence(roles, lookBackAtLines),
    words: learnSequence(words, lookBackAtWords),
  };
}
