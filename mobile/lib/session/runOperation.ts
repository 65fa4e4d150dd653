import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { getSession } from '#/lib/client/tokens';
import { getT } from '#/lib/localization/chosenLanguage';
import { changeSession } from './sessionState';

export type RunningOperation = {
  /** The session at the time when the person started the operation. */
  session: number;
  /** Shows why it failed, unless the session has changed since. */
  fail: (error: Phrase) => void;
};

/** Marks the session as busy while an operation runs that the person started. */
export async function runOperation<Result>(
  operation: (running: RunningOperation) => Promise<Result>,
): Promise<Result> {
  const session = getSession();
  const isCurrent = () => getSession() === session;
  changeSession({ isLoading: true, error: null });
  try {
    return await operation({
      session,
      fail: (error) => isCurrent() && changeSession({ error: getT()(error) }),
    });
  } finally {
    changeSession({ isLoading: false });
  }
}
