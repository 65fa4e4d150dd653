import type { Once } from '@corvanta/shared/src/api/client';
import { type Invitee, keepFailed, summarizeInvitees } from '@corvanta/shared/src/gyms/members/invitees';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { InvitationFailure } from '@corvanta/shared/src/gyms/team/OrgTeam';
import { type ReactNode, useState } from 'react';
import type { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../data/ProblemLine';
import { useGymWrite } from '../data/useGymWrite';
import { useRefreshOrg } from '../data/useRefreshOrg';
import { SheetForm } from '../form/SheetForm';
import { InviteeField } from './InviteeField';
import { SentBesideFailed } from './SentBesideFailed';
import { useInviteeBlocker } from './useInviteeBlocker';

interface Invitation {
  userIds: string[];
  emails: string[];
  message?: string;
}

interface LastSend {
  sent: number;
  failed: readonly InvitationFailure[];
}

/** What an invitation holds beside what people are invited as. */
export const NO_INVITATION = { invitees: [] as Invitee[], query: '', message: '' };

interface InvitationFormProps<Details> {
  org: LiveOrg;
  draft: Pick<ReturnType<typeof useDraft<typeof NO_INVITATION>>, 'fields' | 'forget' | 'draftId'> & {
    change: (changes: Partial<typeof NO_INVITATION>) => void;
  };
  intro?: string;
  /** What they are invited as, where that can be chosen. */
  details: Details;
  invite: (invitation: Invitation & Details, once: Once) => Promise<LastSend>;
  /** What follows, for whoever has sent them. */
  next: string;
  /** The fields for the details. */
  children?: ReactNode;
}

const NOTHING_SENT: LastSend = { sent: 0, failed: [] };

/** Invites people to a gym. Those whom the server refuses stay in the field, each with the reason. */
export function InvitationForm<Details extends object>({
  org,
  draft,
  intro,
  details,
  invite,
  next,
  children,
}: InvitationFormProps<Details>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { fields, change, forget, draftId } = draft;
  const { invitees, query, message } = fields;
  const [last, setLast] = useState(NOTHING_SENT);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem, setProblem } = useGymWrite(draftId);
  const blocker = useInviteeBlocker(query);
  const { count, emails, userIds } = summarizeInvitees(invitees);

  const send = () => {
    if (count === 0 || blocker) return;
    const body = { userIds, emails, ...details, ...(message.trim() && { message: message.trim() }) };
    void write(
      (once) => invite(body, once),
      t('Couldn’t send the invitations. Try again.'),
      (answer) => {
        void refresh();
        if (answer.failed.length > 0) {
          forget(); // those who are left are another invitation
          change({ ...fields, invitees: keepFailed(invitees, query, answer.failed), query: '' });
          setLast(answer);
          return;
        }
        if (answer.sent === 0) {
          setProblem(t('Nobody was invited. Check the names and addresses, then try again.'));
          return;
        }
        haptics.success();
        toast.success(
          answer.sent === 1 ? t('Invitation sent') : t('{count} invitations sent', { count: answer.sent }),
          next,
        );
        forget();
        leave();
      },
    );
  };

  return (
    <SheetForm
      foot={
        <>
          <ProblemLine text={problem ?? (count > 0 ? blocker : null)} />
          <Button
            size="lg"
            title={count > 1 ? t('Send {count} invitations', { count }) : t('Send the invitation')}
            loading={isBusy}
            disabled={count === 0 || blocker !== null}
            onPress={send}
          />
        </>
      }
    >
      {intro && <Text color="textSecondary">{intro}</Text>}
      <SentBesideFailed sent={last.sent} />
      <InviteeField
        invitees={invitees}
        onInviteesChange={(next) => change({ invitees: next })}
        query={query}
        onQueryChange={(text) => change({ query: text })}
        failures={last.failed}
        isEditable={!isBusy}
      />
      {children}
      <FormInput
        label={t('Message (optional)')}
        value={message}
        onChangeText={(text) => change({ message: text })}
        maxLength={500}
        multiline
        numberOfLines={2}
      />
    </SheetForm>
  );
}
