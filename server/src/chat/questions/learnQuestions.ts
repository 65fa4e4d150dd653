import { GRAVE } from '@corvanta/shared/src/health/care/Care';
import { type LearnedLabels, weighFeatures } from '../../understanding/learnLabels.ts';
import { readSentences } from '../../understanding/listSentences.ts';
import { readBook } from './readBook.ts';
import { toQuestionFeatures } from './readQuestion.ts';

/** What is asked with these may be meant as a question of the book, too. */
const MAY_ASK = ['foodGoal', 'weightGoal', 'rests'];
/** What fewer ways have says little, and only makes the assistant slow to begin. */
const LEAST_WAYS = 4;

/** Which entry is meant. Whatever else people write to the assistant, or in danger, is none of them. */
export function learnQuestions(): LearnedLabels<string> {
  const asked = [...readBook().values()].flatMap(({ name, en, es }) =>
    [en, es].flatMap(({ question, ways }) =>
      [question, ...ways].map((text) => ({ text, features: toQuestionFeatures(text), labels: [name] })),
    ),
  );
  const known = new Set(asked.map(({ text }) => text));
  const others = [
    ...readSentences('subjects.txt').filter(({ labels }) => !MAY_ASK.some((one) => labels.has(one))),
    ...readSentences('care.txt').filter(({ labels }) => GRAVE.some((one) => labels.has(one))),
    ...readSentences('followUps.txt'),
  ]
    .filter(({ text }) => !known.has(text))
    .map(({ text }) => ({ features: toQuestionFeatures(text), labels: [] }));
  const counts = new Map<string, number>();
  for (const one of asked.flatMap(({ features }) => features)) counts.set(one, (counts.get(one) ?? 0) + 1);
  const isTelling = (feature: string) => (counts.get(feature) ?? 0) >= LEAST_WAYS;
  const learned = weighFeatures(
    [...asked, ...others].map(({ features, labels }) => ({ labels, features: features.filter(isTelling) })),
  );
  // As good, and a third as large.
  return { ...learned, weights: learned.weights.map((weight) => Math.round(weight * 4) / 4) };
}
