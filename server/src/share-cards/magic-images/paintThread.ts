import { answerThread } from '../../utils/threads/answerThread.ts';
import { paintPhoto } from './paintPhoto.ts';

await answerThread(paintPhoto);
