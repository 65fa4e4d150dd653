import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import type { CoachingFormNotificationTarget } from '@corvanta/shared/src/coaching/forms/formNotification';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getT } from '#/lib/localization/chosenLanguage';
import { readFormAssignment } from '../formReads';
import type { FormSessionState } from '../useFormSession';

/** What is told as it is, where the server has no words for it. */
class FormGone extends Error {}

export const describeFormGone = (failure: unknown) => (failure instanceof FormGone ? failure.message : null);

interface LinkedFormProps {
  accountId: string;
  clientId: string;
  target: CoachingFormNotificationTarget | null;
  session: FormSessionState<CoachingFormAssignment>;
  onOpened: () => void;
}

/** Opens the answers that a notification leads to, once, and not over others that aren't saved. */
export function useLinkedCoachingForm({ accountId, clientId, target, session, onOpened }: LinkedFormProps) {
  const isMeant = target?.recipientUserId === accountId && target.clientId === clientId;
  const { relationshipId, assignmentId } = (isMeant && target) || {};
  const key = assignmentId ? [accountId, clientId, relationshipId, assignmentId].join(':') : null;
  const dirtyId = session.dirty ? session.session?.id : undefined;
  const blocked = key !== null && dirtyId !== undefined && dirtyId !== assignmentId;
  const handled = useRef<string | null>(null);

  const openLinkedForm = async () => {
    if (!key || !assignmentId || blocked) return;
    handled.current = key;
    if (dirtyId === assignmentId) {
      session.resume();
      onOpened();
      return;
    }
    const isOpen = await session.start(assignmentId, async () => {
      const form = await readFormAssignment(accountId, { role: 'coach', clientId }, assignmentId);
      if (form.id !== assignmentId || form.relationshipId !== relationshipId) {
        throw new FormGone(getT()('This form is no longer available in this coaching relationship.'));
      }
      return form;
    });
    if (isOpen) onOpened();
  };

  const openOnce = useEffectEvent(() => {
    if (handled.current !== key) void openLinkedForm();
  });
  const cancel = useEffectEvent(() => session.cancelOpening());
  useEffect(() => {
    if (key && !blocked) openOnce();
  }, [blocked, key]);
  useEffect(() => {
    if (!key) return undefined;
    return () => {
      if (handled.current === key) handled.current = null;
      cancel();
    };
  }, [key]);

  return { blocked, openLinkedForm };
}
