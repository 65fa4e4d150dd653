import { answerThread } from '../../utils/threads/answerThread.ts';
import { readPhotoColours } from './photoColours.ts';

await answerThread(readPhotoColours);
