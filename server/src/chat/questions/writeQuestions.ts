// Learns from examples what people ask a coach.
import { writeLearned } from '../../understanding/writeLearned.ts';

const SOURCES = [
  'server/src/chat/questions/*.txt',
  'server/src/chat/questions/{learnQuestions,readBook,readQuestion}.ts',
  'server/src/understanding/{care,followUps,subjects}.txt',
  'server/src/understanding/{learnLabels,textFeatures,toTokens}.ts',
];

await writeLearned('questions', SOURCES, async () => (await import('./learnQuestions.ts')).learnQuestions());
