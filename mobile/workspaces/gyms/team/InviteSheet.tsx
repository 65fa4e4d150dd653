import { inviteOrgStaff } from '@corvanta/shared/src/api/client/inviteOrgStaff.generated';
import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { FormInput } from '#/components/inputs/FormInput';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InvitationForm, NO_INVITATION } from '../invitees/InvitationForm';

interface InviteSheetProps {
  org: LiveOrg;
  visible: boolean;
  onClose: () => void;
}

/** Asks people onto a gym's team. */
export function InviteSheet({ org, visible, onClose }: InviteSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Invite to the team')}
      showCloseButton
      keyboardAvoiding
    >
      <InviteForm org={org} />
    </BottomSheet>
  );
}

function InviteForm({ org }: { org: LiveOrg }) {
  const { t } = useLocalization();
  const { assignableRoles } = org.viewer;
  const usual: OrgRoleEnum = assignableRoles.includes('COACH') ? 'COACH' : (assignableRoles[0] ?? 'COACH');
  const draft = useDraft(`teamInvitation:${org.orgId}`, { ...NO_INVITATION, role: usual, title: '' });
  const { title } = draft.fields;
  const role = assignableRoles.includes(draft.fields.role) ? draft.fields.role : usual;
  return (
    <InvitationForm
      org={org}
      draft={draft}
      details={{ role, ...(title.trim() && { title: title.trim() }) }}
      invite={async (invitation, once) => {
        const { invitations, failed } = (await inviteOrgStaff(org.orgId, invitation, { once })).data;
        return { sent: invitations.length, failed };
      }}
      next={t('They join {gym} as {role} once they accept. It waits on their Today.', {
        gym: org.shortName || org.name,
        role: ORG_ROLES[role].inSentence,
      })}
    >
      <View role="radiogroup" accessibilityLabel={t('Role')} style={styles.roles}>
        {assignableRoles.map((value) => (
          <ChoiceRow
            key={value}
            label={t(ORG_ROLES[value].label)}
            detail={t(ORG_ROLES[value].line)}
            selected={value === role}
            onPress={() => draft.change({ role: value })}
          />
        ))}
      </View>
      <FormInput
        label={t('Title (optional)')}
        placeholder={t('Head coach')}
        value={title}
        onChangeText={(text) => draft.change({ title: text })}
        maxLength={60}
      />
    </InvitationForm>
  );
}

const styles = StyleSheet.create({
  roles: { gap: spacing.sm },
});
