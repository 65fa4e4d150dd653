import type { Once } from '@corvanta/shared/src/api/client';
import { cancelOrgInvitation } from '@corvanta/shared/src/api/client/cancelOrgInvitation.generated';
import { resendOrgInvitation } from '@corvanta/shared/src/api/client/resendOrgInvitation.generated';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION, ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { SentOrgInvitation, StaffPerson } from '@corvanta/shared/src/gyms/team/OrgTeam';
import { staffInvitationLine } from '@corvanta/shared/src/gyms/team/staffInvitationWording';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { DOCKED_CTA_CLEARANCE } from '#/components/docked/dockedRowMetrics';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { ListItem } from '#/components/kit/ListItem';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetOrgTeam } from '#/lib/api/hooks/useGetOrgTeam.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useLiveQuery } from '../data/useLiveQuery';
import { useRefreshOrg } from '../data/useRefreshOrg';
import type { OwnerSectionProps } from '../OwnerSectionProps';
import { InviteSheet } from './InviteSheet';
import { PersonSheet } from './PersonSheet';

/** Who runs a gym, and who has been asked to. */
export function LiveTeam({ org }: OwnerSectionProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetOrgTeam(org.orgId, { query: useLiveQuery() });
  const [openId, setOpenId] = useState<string | null>(null);
  const [isInviting, setInviting] = useState(false);
  const [asked, setAsked] = useState<SentOrgInvitation | null>(null);
  const canInvite = viewerCan(org.viewer, ORG_PERMISSION.staffEdit);
  const { staff = [], invitations = [] } = data?.data ?? {};
  const invited = invitations.filter(({ kind }) => kind === 'STAFF');
  const handover = invitations.find(({ kind, status }) => kind === 'OWNERSHIP' && status === 'SENT');

  return (
    <>
      <WorkspaceScroll contentStyle={styles.page}>
        {!data && error ? (
          <ErrorState title={t('The team could not be loaded')} onRetry={() => void mutate()} />
        ) : (
          <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={68}>
            {data
              ? staff.map((person) => (
                  <PersonRow
                    key={person.staffId}
                    person={person}
                    isOffered={person.staffId === handover?.staffId}
                    onPress={() => setOpenId(person.staffId)}
                  />
                ))
              : [0, 1, 2].map((place) => <PersonSkeleton key={place} delay={place * 80} />)}
          </MenuSection>
        )}
        {invited.length > 0 && (
          <Section title={t('Invited')} action={invited.length}>
            <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={68}>
              {invited.map((invitation) => (
                <ListItem
                  key={invitation.invitationId}
                  leading={<Avatar uri={invitation.photoUrl} name={invitation.name} isNamed size={40} />}
                  title={invitation.name}
                  subtitle={t('{role} · {line}', {
                    role: ORG_ROLES[invitation.role].label,
                    line: staffInvitationLine(invitation),
                  })}
                  right={canInvite && <Icon name="ellipsis-horizontal" size={20} color="textTertiary" />}
                  onPress={canInvite ? () => setAsked(invitation) : undefined}
                />
              ))}
            </MenuSection>
          </Section>
        )}
        {canInvite && <View style={styles.underButton} />}
      </WorkspaceScroll>
      {canInvite && (
        <DockedCta
          docked
          icon="person-add-outline"
          title={t('Invite to the team')}
          onPress={() => setInviting(true)}
        />
      )}
      <PersonSheet
        org={org}
        person={staff.find(({ staffId }) => staffId === openId)}
        handover={handover}
        visible={openId !== null}
        onClose={() => setOpenId(null)}
      />
      <InviteSheet org={org} visible={isInviting} onClose={() => setInviting(false)} />
      <InvitationMenu orgId={org.orgId} invitation={asked} onClose={() => setAsked(null)} />
    </>
  );
}

interface PersonRowProps {
  person: StaffPerson;
  /** The gym is offered to them. */
  isOffered: boolean;
  onPress: () => void;
}

function PersonRow({ person, isOffered, onPress }: PersonRowProps) {
  const { t } = useLocalization();
  const { displayName, photoUrl, role, title, isYou } = person;
  const { label } = ORG_ROLES[role];
  const line = title ? t('{role} · {title}', { role: label, title }) : t(label);
  return (
    <ListItem
      leading={<Avatar uri={photoUrl} name={displayName} isNamed size={40} />}
      title={isYou ? t('{name} (you)', { name: displayName }) : displayName}
      subtitle={isOffered ? t('{line} · The gym is offered to them', { line }) : line}
      showChevron
      onPress={onPress}
    />
  );
}

const PersonSkeleton = ({ delay }: { delay: number }) => (
  <View style={styles.skeleton}>
    <Bone width={40} height={40} borderRadius={20} delay={delay} />
    <View style={styles.lines}>
      <Bone width="55%" height={14} delay={delay} />
      <Bone width="35%" height={11} delay={delay} />
    </View>
  </View>
);

interface InvitationMenuProps {
  orgId: string;
  invitation: SentOrgInvitation | null;
  onClose: () => void;
}

/** What can be done about somebody who hasn't joined. */
function InvitationMenu({ orgId, invitation, onClose }: InvitationMenuProps) {
  const { t } = useLocalization();
  const refresh = useRefreshOrg(orgId);
  const { guard } = useSubmitGuard();
  const run = (work: (once: Once) => Promise<unknown>, done: string) =>
    guard(
      async (once) => {
        try {
          await work(once);
        } catch (failure) {
          toast.error(coachingErrorMessage(failure, t('That didn’t work. Try again.')));
          return;
        }
        toast.success(done);
        await refresh();
      },
      [invitation?.invitationId, done],
    );
  return (
    <SheetMenu
      visible={invitation !== null}
      onClose={onClose}
      title={invitation?.name}
      items={[
        invitation && {
          icon: 'mail-outline',
          title: t('Send again'),
          onPress: () =>
            run(
              (once) => resendOrgInvitation(orgId, invitation.invitationId, { once }),
              t('Invitation sent'),
            ),
        },
        invitation && {
          icon: 'close-circle-outline',
          title: t('Withdraw the invitation'),
          destructive: true,
          onPress: () =>
            run(() => cancelOrgInvitation(orgId, invitation.invitationId), t('Invitation withdrawn')),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  underButton: { height: DOCKED_CTA_CLEARANCE },
  page: { gap: spacing.xl },
  skeleton: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: 16,
  },
  lines: { flex: 1, gap: spacing.sm },
});
