import { validateUsername } from '@corvanta/shared/src/account/userName';
import { validateSocialMediaUsername } from '@corvanta/shared/src/api/client/validateSocialMediaUsername.generated';
import { useEffect, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';
import { suggestHandle } from './suggestHandle';

export interface HandleCheck {
  checking: boolean;
  /** Null while nobody knows. */
  available: boolean | null;
  error: boolean;
}

export interface Handle extends HandleCheck {
  text: string;
  change: (text: string) => void;
  /** Somebody has taken it since the last answer. */
  noteTaken: () => void;
}

interface HandleOptions {
  /** What the person has typed. */
  typed: string;
  displayName: string;
  ownHandle: string | null;
  onChange: (text: string) => void;
}

const UNKNOWN: HandleCheck = { checking: false, available: null, error: false };
const PAUSE_MS = 500; // the server is asked when the typing rests
const MOST_ATTEMPTS = 20;

/** A new person's handle: their own words, or a free one that is made of their name until they type. */
export function useHandle({ typed, displayName, ownHandle, onChange }: HandleOptions): Handle {
  const [isTouched, setTouched] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const isSuggested = typed === '' && !isTouched;
  const text = isSuggested ? suggestHandle(displayName, attempt) : typed;
  const { noteTaken, ...check } = useHandleCheck(text, ownHandle);
  if (isSuggested && check.available === false && attempt < MOST_ATTEMPTS) setAttempt(attempt + 1);
  return {
    ...check,
    text,
    noteTaken,
    change: (next) => {
      setTouched(true);
      onChange(next);
    },
  };
}

/** Asks whether a handle is free. A person's own always is. */
function useHandleCheck(text: string, ownHandle: string | null): HandleCheck & { noteTaken: () => void } {
  const candidate = text.trim().toLowerCase();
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

  const noteTaken = () => setAnswer({ candidate, available: false });
  if (!isPossible) return { ...UNKNOWN, noteTaken };
  if (isOwn) return { ...UNKNOWN, available: true, noteTaken };
  if (answer?.candidate !== candidate) return { ...UNKNOWN, checking: true, noteTaken };
  return { checking: false, available: answer.available, error: answer.available === null, noteTaken };
}
