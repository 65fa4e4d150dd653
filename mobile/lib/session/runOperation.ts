import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { getSession } from '#/lib/client/tokens';
import { getT } from '#/lib/localization/chosenLanguage';
import { changeSession } from './sessionState';

export type RunningOperation = {
  /** The session in which the person started it. */
  session: number;
  /** Shows why it failed, unless the person has gone on to something else. */
  fail: (error: Phrase) => void;
};

/** Marks the session as busy while a person's own operation runs. */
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
