import { answerThread } from '../utils/threads/answerThread.ts';
import { readDropFile } from './readDropFile.ts';

await answerThread(readDropFile);
