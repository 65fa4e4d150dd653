import { inviteOrgStaff } from '@corvanta/shared/src/api/client/inviteOrgStaff.generated';
import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import { type Invitee, keepFailed, summarizeInvitees } from '@corvanta/shared/src/gyms/invitees';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { ORG_ROLES } from '@corvanta/shared/src/gyms/orgRoles.table';
import type { InvitationFailure } from '@corvanta/shared/src/gyms/OrgTeam';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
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

interface InviteSheetProps {
  org: LiveOrg;
  visible: boolean;
  onClose: () => void;
}

/** Asks people onto a gym's team. */
export function InviteSheet({ org, visible, onClose }: InviteSheetProps) {
  const { t } = useLocalization();
  const [round, setRound] = useState(0);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Invite to the team')}
      showCloseButton
      keyboardAvoiding
    >
      <InviteForm
        key={round}
        org={org}
        onSent={() => {
          setRound(round + 1);
          onClose();
        }}
      />
    </BottomSheet>
  );
}

interface LastSend {
  failures: readonly InvitationFailure[];
  sent: number;
}

const NOTHING_SENT: LastSend = { failures: [], sent: 0 };

function InviteForm({ org, onSent }: { org: LiveOrg; onSent: () => void }) {
  const { t } = useLocalization();
  const { assignableRoles } = org.viewer;
  const [invitees, setInvitees] = useState<Invitee[]>([]);
  const [query, setQuery] = useState('');
  const [role, setRole] = useState<OrgRoleEnum>(
    assignableRoles.includes('COACH') ? 'COACH' : (assignableRoles[0] ?? 'COACH'),
  );
  const [title, setTitle] = useState('');
  const [message, setMessage] = useState('');
  const [last, setLast] = useState(NOTHING_SENT);
  const refresh = useRefreshOrg(org.orgId);
  const { idFor, settle } = useRequestId();
  const { write, isBusy, problem } = useGymWrite();
  const blocker = useInviteeBlocker(query);
  const { count, emails, userIds } = summarizeInvitees(invitees);

  const send = () => {
    if (count === 0 || blocker) return;
    const body = {
      emails,
      userIds,
      role,
      ...(title.trim() && { title: title.trim() }),
      ...(message.trim() && { message: message.trim() }),
    };
    void write(
      () => inviteOrgStaff(org.orgId, { requestId: idFor(body), ...body }),
      t('Couldn’t send the invitations. Try again.'),
      ({ data: { invitations, failed } }) => {
        settle();
        void refresh();
        if (failed.length > 0) {
          setInvitees(keepFailed(invitees, query, failed));
          setQuery('');
          setLast({ failures: failed, sent: invitations.length });
          return;
        }
        haptics.success();
        onSent();
        toast.success(
          invitations.length === 1
            ? t('Invitation sent')
            : t('{count} invitations sent', { count: invitations.length }),
          t('They join {gym} as {role} once they accept. It waits on their Today.', {
            gym: org.shortName || org.name,
            role: ORG_ROLES[role].inSentence,
          }),
        );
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
      <SentBesideFailed sent={last.sent} />
      <InviteeField
        invitees={invitees}
        onInviteesChange={setInvitees}
        query={query}
        onQueryChange={setQuery}
        failures={last.failures}
        isEditable={!isBusy}
      />
      <View role="radiogroup" accessibilityLabel={t('Role')} style={styles.roles}>
        {assignableRoles.map((value) => (
          <ChoiceRow
            key={value}
            label={t(ORG_ROLES[value].label)}
            detail={t(ORG_ROLES[value].line)}
            selected={value === role}
            disabled={isBusy}
            onPress={() => setRole(value)}
          />
        ))}
      </View>
      <FormInput
        label={t('Title (optional)')}
        placeholder={t('Head coach')}
        value={title}
        onChangeText={setTitle}
        maxLength={60}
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

const styles = StyleSheet.create({
  roles: { gap: spacing.sm },
});
