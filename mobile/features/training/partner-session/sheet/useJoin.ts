import { countLoggedSets } from '@corvanta/shared/src/partner-session/countLoggedSets';
import { useState } from 'react';
import { getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { partnerSessionState } from '../partnerSessionState';
import { joinSession } from '../sessionEngine';
import { resolveSessionCode } from './sessionCodes';

/** Joins a session, and asks what becomes of one's own workout where there is one. */
export function useJoin(onDone: () => void) {
  const { t } = useLocalization();
  const [joiningId, setJoiningId] = useState<string | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const [question, setQuestion] = useState<{ sessionId: string; loggedSets: number } | null>(null);

  const enter = async (sessionId: string, bringsOwn: boolean) => {
    setQuestion(null);
    setJoiningId(sessionId);
    const hasJoined = await joinSession(sessionId, { discardLocalWorkoutOnJoin: !bringsOwn });
    setJoiningId(null);
    if (hasJoined) onDone();
    else setProblem(t('Nobody is there now. Ask your friend to open their workout.'));
  };
  const join = (sessionId: string) => {
    const { session } = partnerSessionState.getSnapshot();
    if (session?.sessionId === sessionId) return onDone(); // the same link once more
    setProblem(null);
    const entries = getActiveEntries();
    if (entries.length === 0) void enter(sessionId, false);
    else setQuestion({ sessionId, loggedSets: countLoggedSets(entries) });
  };
  const joinByCode = async (code: string) => {
    if (joiningId !== null) return;
    setProblem(null);
    setJoiningId(code);
    try {
      const sessionId = await resolveSessionCode(code);
      setJoiningId(null);
      if (sessionId) join(sessionId);
      else setProblem(t('This code leads nowhere any more. Ask for a new one.'));
    } catch {
      setJoiningId(null);
      setProblem(t('The code can’t be looked up now. Try again in a moment.'));
    }
  };
  return { joiningId, problem, question, join, joinByCode, enter, closeQuestion: () => setQuestion(null) };
}
