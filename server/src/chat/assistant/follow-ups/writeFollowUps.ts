// Learns from examples how a conversation goes on.
import { writeLearned } from '../../../understanding/writeLearned.ts';

const SOURCES = [
  'server/src/chat/assistant/follow-ups/{learnFollowUps,readFollowUp}.ts',
  'server/src/chat/assistant/understand/readSubject.ts',
  'server/src/understanding/{followUps,subjects}.txt',
  'server/src/understanding/{learnLabels,textFeatures,toTokens}.ts',
];

await writeLearned('follow-ups', SOURCES, async () => (await import('./learnFollowUps.ts')).learnFollowUps());
