import { answerThread } from '../threads/answerThread.ts';
import { readWords } from './readWords.ts';
import { growWordTree } from './wordTree.ts';

await answerThread(() => growWordTree(readWords()));
