import { answerThread } from '../../../utils/threads/answerThread.ts';
import { hearAsk } from './askFeatures.ts';
import type { Ask } from './Session.ts';

await answerThread((asks: readonly Ask[]) => asks.map(hearAsk));
