import type { ContactMatch } from '@corvanta/shared/src/people/friendSuggestions';
import { useState } from 'react';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { contacts } from '#/platform/contacts/contacts';
import type { PermissionAnswer } from '#/platform/permission/permission';
import { invalidateFriendSuggestions } from './friendSuggestions';
import {
  type ContactSyncPhase,
  type InviteContact,
  invitableContacts,
  syncAndMatchContacts,
} from './syncAndMatchContacts';

type FindFriendsStatus = 'intro' | 'unavailable' | 'denied' | 'loading' | 'results';

interface Found {
  matches: ContactMatch[];
  nameByHash: ReadonlyMap<string, string>;
  invitable: InviteContact[];
}

const NOTHING: Found = { matches: [], nameByHash: new Map(), invitable: [] };

/** Finds the people of the address book when the person asks for it. */
export function useContactSync(showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const [status, setStatus] = useState<FindFriendsStatus>(contacts ? 'intro' : 'unavailable');
  const [found, setFound] = useState(NOTHING);

  const start = async () => {
    let permission: PermissionAnswer | undefined;
    try {
      permission = await contacts?.askPermission();
    } catch {
      permission = undefined;
    }
    if (!contacts || !permission) return setStatus('unavailable');
    if (permission !== 'granted') return setStatus('denied');
    setStatus('loading');
    let phase: ContactSyncPhase = 'read-contacts';
    try {
      const result = await syncAndMatchContacts(contacts, (next) => {
        phase = next;
      });
      setFound({ ...result, invitable: invitableContacts(result) });
      setStatus('results');
      return invalidateFriendSuggestions();
    } catch (error) {
      console.warn(`[FindFriends] sync failed (phase=${phase}):`, error);
      reporter.captureException(error, { tags: { screen: 'FindFriends', phase } });
      setStatus('intro');
      const reason = error instanceof Error && error.message ? [`(${phase}: ${error.message})`] : [];
      return showAlert({
        title: t('Sync failed'),
        description: [t('Could not match your contacts. Please try again.'), ...reason].join('\n\n'),
      });
    }
  };
  return { status, start, ...found };
}
