import { toEnglish } from '../../../localization/toEnglish.ts';
import { type LearnedLabels, weighFeatures } from '../../../understanding/learnLabels.ts';
import { readSentences } from '../../../understanding/listSentences.ts';
import { toFollowUpFeatures } from './readFollowUp.ts';

const SPANISH = 'es';

/** What goes on with something. Whatever people write to the assistant at first stands by itself. */
export function learnFollowUps(): LearnedLabels<string> {
  const toExample = (text: string, labels: ReadonlySet<string>) => ({
    features: toFollowUpFeatures({
      own: text,
      text: labels.has(SPANISH) ? toEnglish(text, () => false) : text,
    }),
    labels: [...labels].filter((label) => label !== SPANISH),
  });
  const followUps = readSentences('followUps.txt').map(({ text, labels }) => toExample(text, labels));
  const known = new Set(readSentences('followUps.txt').map(({ text }) => text));
  const first = readSentences('subjects.txt')
    .filter(({ text }) => !known.has(text))
    .map(({ text, labels }) => toExample(text, new Set(labels.has(SPANISH) ? [SPANISH, '-'] : ['-'])));
  const learned = weighFeatures([...followUps, ...first]);
  // As good, and half as large.
  return { ...learned, weights: learned.weights.map((weight) => Math.round(weight * 4) / 4) };
}
