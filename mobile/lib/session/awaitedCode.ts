import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import { sessionState } from './sessionState';

const KEY = 'cv-awaited-code';

/** Phones may end the app while its owner reads the code in another one. It then starts where the code is typed. */
export function keepAwaitedCode() {
  let kept = sessionState.getSnapshot().pendingVerificationEmail;
  sessionState.subscribe(() => {
    const { pendingVerificationEmail: contact, pendingVerificationChannel: channel } =
      sessionState.getSnapshot();
    if (contact === kept) return;
    kept = contact;
    void keepDeviceItem(KEY, contact && JSON.stringify({ contact, channel }));
  });
}

/** What the session shows of a code that was sent before the start. */
export function recallAwaitedCode() {
  try {
    const { contact, channel } = toRecord(JSON.parse(peekDeviceItem(KEY) ?? 'null'));
    if (typeof contact !== 'string' || !contact) return {};
    return {
      pendingVerificationEmail: contact,
      pendingVerificationChannel: channel === 'sms' ? ('sms' as const) : ('email' as const),
    };
  } catch {
    return {};
  }
}
