import { isEmailAddress, toInternationalPhone } from '@corvanta/shared/src/account/contact';
import { validateUsername } from '@corvanta/shared/src/account/userName';
import { getAccountAvailability } from '@corvanta/shared/src/api/client/getAccountAvailability.generated';
import { validateSocialMediaUsername } from '@corvanta/shared/src/api/client/validateSocialMediaUsername.generated';
import { useEffect, useState } from 'react';
import { getDeviceRegion } from '#/lib/localization/getDeviceRegion';
import type { Availability } from './signupForm';

const PAUSE_MS = 500; // the server is asked when the typing rests

type Kind = 'handle' | 'email' | 'phone';

/** Asks whether a value is still free, once it is one that could be. */
export function useAvailability(kind: Kind, text: string): { checking: boolean; available: Availability } {
  const value = toCheckedValue(kind, text);
  const [answer, setAnswer] = useState<{ value: string; available: Availability } | null>(null);

  useEffect(() => {
    if (!value) return;
    let isWanted = true;
    const timer = setTimeout(() => {
      askWhetherFree(kind, value).then(
        (available) => isWanted && setAnswer({ value, available }),
        () => isWanted && setAnswer({ value, available: null }),
      );
    }, PAUSE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [kind, value]);

  const isAnswered = answer?.value === value;
  return { checking: value !== null && !isAnswered, available: isAnswered ? answer.available : null };
}

function toCheckedValue(kind: Kind, text: string): string | null {
  switch (kind) {
    case 'handle':
      return validateUsername(text).allMet ? text.toLowerCase() : null;
    case 'email':
      return isEmailAddress(text) ? text.trim().toLowerCase() : null;
    case 'phone':
      return toInternationalPhone(text, getDeviceRegion());
  }
}

/** Null when the server doesn't say. */
export async function askWhetherFree(kind: Kind, value: string): Promise<Availability> {
  const { data } =
    kind === 'handle'
      ? await validateSocialMediaUsername('CORVANTA', value, { useAuth: false })
      : await getAccountAvailability({ [kind]: value }, { useAuth: false });
  return typeof data.isAvailable === 'boolean' ? data.isAvailable : null;
}
