import { answerThread } from '../threads/answerThread.ts';
import { paintPhoto } from './paintPhoto.ts';

await answerThread(paintPhoto);
