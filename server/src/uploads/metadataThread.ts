import { withoutMetadata } from '@corvanta/shared/src/media/withoutMetadata';
import { answerThread } from '../utils/threads/answerThread.ts';

await answerThread(withoutMetadata);
