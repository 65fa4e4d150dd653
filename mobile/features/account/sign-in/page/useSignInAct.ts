import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { useAuth } from '#/lib/session/useAuth';
import { useBackWithin } from '#/shell/navigation/useBackWithin';

/** What the page asks: how to sign up, who signs in, who signs up, or the code that was sent. */
export type SignInAct = 'choose' | 'signin' | 'create' | 'verify';

interface SignInActOptions {
  initialAct: SignInAct;
  onAdvance: () => void;
  onBack: () => void;
}

export function useSignInAct({ initialAct, onAdvance, onBack }: SignInActOptions) {
  const { pendingVerificationEmail, isAuthenticated, signOut } = useAuth();
  const first = initialAct === 'verify' ? 'signin' : initialAct;
  const [asked, setAct] = useState(first);
  // Only a code that was sent can be asked for, and until it is entered there is nothing else to do.
  const act: SignInAct = pendingVerificationEmail ? 'verify' : asked;

  const latestAdvance = useLatest(onAdvance);
  useEffect(() => {
    if (isAuthenticated) latestAdvance.current();
  }, [isAuthenticated, latestAdvance]);

  /** Forgets the address that waits for its code, so that it can be typed anew. */
  const correctContact = () => void signOut();
  const backWithin = act === 'verify' ? correctContact : act === first ? null : () => setAct(first);
  useBackWithin(backWithin);
  return { act, setAct, correctContact, back: backWithin ?? onBack };
}
