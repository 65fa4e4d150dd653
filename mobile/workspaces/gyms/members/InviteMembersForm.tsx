import { addOrgMembers } from '@corvanta/shared/src/api/client/addOrgMembers.generated';
import { type Invitee, keepFailed, summarizeInvitees } from '@corvanta/shared/src/gyms/invitees';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { InvitationFailure } from '@corvanta/shared/src/gyms/OrgTeam';
import { useState } from 'react';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../data/ProblemLine';
import { useGymWrite } from '../data/useGymWrite';
import { useRefreshOrg } from '../data/useRefreshOrg';
import { useRequestId } from '../data/useRequestId';
import { SheetForm } from '../form/SheetForm';
import { InviteeField } from '../invitees/InviteeField';
import { SentBesideFailed } from '../invitees/SentBesideFailed';
import { useInviteeBlocker } from '../invitees/useInviteeBlocker';

/** Asks people with the app to join as members. */
export function InviteMembersForm({ org, onDone }: { org: LiveOrg; onDone: () => void }) {
  const { t } = useLocalization();
  const [invitees, setInvitees] = useState<Invitee[]>([]);
  const [query, setQuery] = useState('');
  const [message, setMessage] = useState('');
  const [failures, setFailures] = useState<readonly InvitationFailure[]>([]);
  const [sent, setSent] = useState(0);
  const refresh = useRefreshOrg(org.orgId);
  const { idFor, settle } = useRequestId();
  const { write, isBusy, problem, setProblem } = useGymWrite();
  const blocker = useInviteeBlocker(query);
  const { count, emails, userIds } = summarizeInvitees(invitees);

  const sendInvites = () => {
    if (count === 0 || blocker) return;
    const body = { userIds, emails, ...(message.trim() && { message: message.trim() }) };
    void write(
      () => addOrgMembers(org.orgId, { requestId: idFor(body), ...body }),
      t('Couldn’t send the invitations. Try again.'),
      async ({ data: { members, failed } }) => {
        settle();
        if (failed.length > 0) {
          setInvitees(keepFailed(invitees, query, failed));
          setQuery('');
          setFailures(failed);
          setSent(members.length);
          if (members.length > 0) await refresh();
          return;
        }
        if (members.length === 0) {
          setProblem(t('Nobody was invited. Check the names and addresses, then try again.'));
          return;
        }
        haptics.success();
        toast.success(
          members.length === 1
            ? t('Invitation sent')
            : t('{count} invitations sent', { count: members.length }),
          t('It waits on their Today, where they choose to join {gym}.', { gym: org.shortName || org.name }),
        );
        onDone();
        await refresh();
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
            onPress={sendInvites}
          />
        </>
      }
    >
      <Text color="textSecondary">
        {t('They see the gym on their Today once they accept, with its classes and their check-in.')}
      </Text>
      <SentBesideFailed sent={sent} />
      <InviteeField
        invitees={invitees}
        onInviteesChange={setInvitees}
        query={query}
        onQueryChange={setQuery}
        failures={failures}
        isEditable={!isBusy}
      />
      <FormInput
        label={t('Message (optional)')}
        value={message}
        onChangeText={setMessage}
        maxLength={500}
        multiline
        numberOfLines={2}
      />
    </SheetForm>
  );
}
