import { answerThread } from '../../utils/threads/answerThread.ts';
import { readColours } from './readColours.ts';

await answerThread(readColours);
