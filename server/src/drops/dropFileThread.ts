import { answerThread } from '../threads/answerThread.ts';
import { readDropFile } from './readDropFile.ts';

await answerThread(readDropFile);
