import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect, useState } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { FormNotice } from './FormMessage';

/** By a slow line the app's code takes longer than the answer. */
const LATE_MS = 2000;

/** A form's own message, or the session's once this form has asked it for something. */
export function useFormNotice() {
  const { t } = useLocalization();
  const { error } = useAuth();
  const [own, setOwn] = useState<{ kind: FormNotice['kind']; text: Phrase } | null>(null);
  const [hasAsked, setHasAsked] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isAsking) return undefined;
    const timer = setTimeout(setLate, LATE_MS, true);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isAsking]);
  const waiting = isLate ? { kind: 'waiting' as const, text: t('Corvanta is on its way') } : null;
  const fromSession = hasAsked && error ? { kind: 'error' as const, text: error } : null;

  return {
    notice: own ? { ...own, text: t(own.text) } : (waiting ?? fromSession),
    say: (kind: FormNotice['kind'], text: Phrase) => setOwn({ kind, text }),
    clear: () => {
      setOwn(null);
      setHasAsked(false);
    },
    /** Runs an operation of the session and shows its failure as this form's message. */
    askSession: async <Result>(operation: () => Promise<Result>) => {
      setOwn(null);
      setHasAsked(true);
      setAsking(true);
      try {
        return await operation();
      } finally {
        setAsking(false);
      }
    },
    /** The session's own `isLoading` may be about another form that the person has left. */
    isAsking,
  };
}
