import type { Answer, Thread } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Said } from '../understand.ts';
import { type FollowUp, readFollowUp } from './readFollowUp.ts';

/** A sentence that may go on with something, and what it says of it. */
export interface Further extends Said {
  messageId: string;
  /** How likely it says so, from 0 to 1. */
  says: ReadonlyMap<FollowUp, number>;
}

/**
 * Goes on with what was made, offered or told before, the latest first. Null for a wish of its own, and for what nobody
 * can go on with.
 */
export function goOn(asker: Asker, threads: readonly Thread[], said: Said, messageId: string): Answer | null {
  const further = { ...said, messageId, says: readFollowUp(said.text) };
  for (const thread of threads) {
    const answer = goOnWith(asker, thread, further);
    if (answer) return answer;
  }
  return null;
}

function goOnWith(_asker: Asker, thread: Thread, _further: Further): Answer | null {
  switch (thread.about) {
    case 'workout':
    case 'training':
    case 'logged':
    case 'danger':
      return null;
  }
}
