import { answerThread } from '../threads/answerThread.ts';
import { readPhotoColours } from './photoColours.ts';

await answerThread(readPhotoColours);
