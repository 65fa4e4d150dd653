import { validateUsername } from '@corvanta/shared/src/account/userName';
import { validateSocialMediaUsername } from '@corvanta/shared/src/api/client/validateSocialMediaUsername.generated';
import { useEffect, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';

export interface HandleCheck {
  checking: boolean;
  /** Null while nobody knows. */
  available: boolean | null;
  error: boolean;
}

const UNKNOWN: HandleCheck = { checking: false, available: null, error: false };
const PAUSE_MS = 500; // the server is asked when the typing rests

/** Asks whether a handle is free. A person's own always is. */
export function useHandleCheck(userName: string, ownHandle: string | null): HandleCheck {
  const candidate = userName.trim().toLowerCase();
  const [answer, setAnswer] = useState<{ candidate: string; available: boolean | null } | null>(null);
  const isPossible = validateUsername(candidate).allMet;
  const isOwn = ownHandle !== null && candidate === ownHandle;
  const isAsked = isPossible && !isOwn;

  useEffect(() => {
    if (!isAsked) return;
    let isWanted = true;
    const tell = (available: boolean | null) => {
      if (!isWanted) return;
      if (available) haptics.light();
      setAnswer({ candidate, available });
    };
    const timer = setTimeout(() => {
      validateSocialMediaUsername('CORVANTA', candidate, { useAuth: false }).then(
        ({ data }) => tell(typeof data.isAvailable === 'boolean' ? data.isAvailable : null),
        () => tell(null),
      );
    }, PAUSE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [candidate, isAsked]);

  if (!isPossible) return UNKNOWN;
  if (isOwn) return { ...UNKNOWN, available: true };
  if (answer?.candidate !== candidate) return { ...UNKNOWN, checking: true };
  return { checking: false, available: answer.available, error: answer.available === null };
}
