import { answerThread } from '../../utils/threads/answerThread.ts';
import { readWords } from './readWords.ts';
import { growWordTree } from './wordTree.ts';

await answerThread(() => growWordTree(readWords()));
