import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { useIsLate } from '#/hooks/useIsLate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { FormNotice } from './FormMessage';

/** A form's own message, or the session's once this form has asked it for something. */
export function useFormNotice() {
  const { t } = useLocalization();
  const { error } = useAuth();
  const [own, setOwn] = useState<{ kind: FormNotice['kind']; text: Phrase } | null>(null);
  const [hasAsked, setHasAsked] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const isLate = useIsLate(isAsking);
  const waiting = isLate ? { kind: 'waiting' as const, text: t('Corvanta is on its way') } : null;
  const fromSession = hasAsked && error ? { kind: 'error' as const, text: error } : null;
  const notice = own ? { ...own, text: t(own.text) } : (waiting ?? fromSession);

  return {
    notice,
    /** Why the form was refused, for the field that is meant. */
    refusal: notice?.kind === 'error' && !isAsking ? notice.text : null,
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
