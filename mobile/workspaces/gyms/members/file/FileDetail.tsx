import { deskAction } from '@corvanta/shared/src/gyms/classes/deskRules';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { memberEditRights } from '@corvanta/shared/src/gyms/members/memberDraft';
import { memberFacts } from '@corvanta/shared/src/gyms/members/memberFacts';
import type { MemberFile } from '@corvanta/shared/src/gyms/members/MemberFile';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { removalCopy, rosterStatusLabel } from '@corvanta/shared/src/gyms/members/rosterWording';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import { PaymentList } from '../../payments/PaymentList';
import { standingColor } from '../standingColor';
import { useDeskCheckIn } from '../useDeskCheckIn';
import type { FileView } from './fileParts';
import { MemberClassesCard } from './MemberClassesCard';
import { MemberNotes, type NoteDraft } from './MemberNotes';
import { MemberPhotosCard } from './MemberPhotosCard';

interface FileDetailProps {
  org: LiveOrg;
  file: MemberFile;
  note: NoteDraft;
  onNote: (draft: NoteDraft) => void;
  onOpen: (view: FileView) => void;
  onPhoto: (dataUri: string) => void;
  onRemove: () => void;
}

/** The file itself: who it is first, then what the desk needs, then all else. */
export function FileDetail({ org, file, note, onNote, onOpen, onPhoto, onRemove }: FileDetailProps) {
  const { t } = useLocalization();
  const { orgId, viewer } = org;
  const rights = memberEditRights(viewer);
  const refresh = useRefreshOrg(orgId);
  const desk = useDeskCheckIn(orgId, refresh);
  const isBusy = useExternalStore(desk.busyId) !== null;
  const [isAsking, setAsking] = useState(false);
  const action = viewerCan(viewer, ORG_PERMISSION.desk) ? deskAction(file) : null;
  const gym = org.shortName || org.name;
  const removal = removalCopy(file, gym);
  const hasEnded = file.status === 'LEFT' || file.membershipStatus === 'CANCELLED';
  const standing = [
    t(rosterStatusLabel(file)),
    file.checkedInNow && t(rosterStatusLabel({ ...file, checkedInNow: false })),
    file.tierName,
  ]
    .filter(Boolean)
    .join(' · ');
  return (
    <>
      <View style={styles.head}>
        <Avatar uri={file.deskPhotoUrl ?? file.profilePhotoUrl} name={file.name} isNamed size={96} />
        <Text variant="h2" align="center">
          {file.name}
        </Text>
        <Text color={standingColor(file)} align="center">
          {standing}
        </Text>
        <Text variant="bodySmall" color="textSecondary" align="center">
          {t(file.visits30d === 1 ? '{count} visit in 30 days' : '{count} visits in 30 days', {
            count: file.visits30d,
          })}
        </Text>
      </View>
      <View style={styles.actions}>
        {action && (
          <Button
            flex={1}
            variant={action === 'checkIn' ? 'primary' : 'secondary'}
            icon={action === 'checkIn' ? 'log-in-outline' : 'log-out-outline'}
            title={
              action === 'checkIn'
                ? t('Check in {name}', { name: firstNameOf(file.name) })
                : t('Check out {name}', { name: firstNameOf(file.name) })
            }
            loading={isBusy}
            onPress={() => desk.run(file, action)}
          />
        )}
        {hasEnded && rights.memberships && (
          <Button
            flex={1}
            variant="secondary"
            title={t('Restart membership')}
            onPress={() => onOpen('restart')}
          />
        )}
      </View>
      <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
        {memberFacts(file).map(({ label, value }) => (
          <View key={label.source} style={styles.fact}>
            <Text color="textSecondary">{t(label)}</Text>
            <Text align="right" style={styles.value}>
              {typeof value === 'string' ? value : t(value)}
            </Text>
          </View>
        ))}
        {rights.profile && (
          <ListItem icon="create-outline" title={t('Edit file')} showChevron onPress={() => onOpen('edit')} />
        )}
      </MenuSection>
      <MemberNotes
        org={org}
        file={file}
        canWrite={viewerCan(viewer, ORG_PERMISSION.memberNotes)}
        draft={note}
        onDraft={onNote}
      />
      <MemberClassesCard
        org={org}
        file={file}
        canSell={rights.memberships}
        canGive={viewerCan(viewer, ORG_PERMISSION.passesGive)}
        onOpen={onOpen}
      />
      {file.userId && viewerCan(viewer, ORG_PERMISSION.billingAmounts) && (
        <PaymentList orgId={orgId} memberId={file.memberId} />
      )}
      <MemberPhotosCard org={org} file={file} canEdit={rights.profile} onPicked={onPhoto} />
      {(rights.memberships || (file.status === 'INVITED' && rights.profile)) && (
        <Button
          variant="outline"
          textColor="error"
          title={t(removal.action)}
          onPress={() => setAsking(true)}
        />
      )}
      <ConfirmDialog
        open={isAsking}
        title={t(removal.title)}
        description={t(removal.message)}
        confirmText={t(removal.action)}
        cancelText={t('Keep')}
        destructive
        onConfirm={() => {
          setAsking(false);
          onRemove();
        }}
        onClose={() => setAsking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: spacing.xs },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  fact: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  value: { flex: 1 },
});
