import { recomputeGoalInstance } from '@corvanta/shared/src/api/client/recomputeGoalInstance.generated';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { isAutomatic } from '@corvanta/shared/src/goals/isAutomatic';
import { buildGoalShareMessage, buildPublicGoalUrl } from '@corvanta/shared/src/goals/publicGoalLink';
import { useState } from 'react';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { optional } from '#/db/optional';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { deleteGoal, leaveGoal } from '../goal-records/goalChanges';
import { removalLoss } from '../goal-records/removalLoss';
import { useGoalFailureText } from '../goal-records/useGoalFailureText';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { GoalReminderSheet } from './GoalReminderSheet';
import { InviteSheet } from './InviteSheet';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface GoalMenuProps {
  goal: GoalInstance;
  visible: boolean;
  onClose: () => void;
}

/** What a person can do with a goal on their list. */
export function GoalMenu({ goal, visible, onClose }: GoalMenuProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const viewer = useGoalsIdentity();
  const [sheet, setSheet] = useState<'reminder' | 'invite' | null>(null);
  const { alertProps, showAlert } = useAlertDialog();
  const toText = useGoalFailureText();
  const { guard } = useSubmitGuard();
  const { goalInstanceId, name, visibility = 'PRIVATE' } = goal;
  const { canManage, canLeave, canRemove, canShare } = getGoalPermissions(goal, viewer.creatorProfileId);

  const remove = () =>
    guard(async () => {
      try {
        await (canLeave ? leaveGoal : deleteGoal)(goalInstanceId, viewer.creatorProfileId);
        triggerBackgroundSync(optional.syncDatabase);
        navigation.goBack();
      } catch (error) {
        showAlert({
          title: canLeave ? t('Couldn’t leave this goal') : t('Couldn’t delete this goal'),
          description: toText(error),
        });
      }
    });
  const share = async () => {
    const link = buildPublicGoalUrl(goal, viewer, SITE_ORIGIN);
    if (!link) return;
    await shareOrCopy(t('Link copied'), t(buildGoalShareMessage(name, link)));
  };
  const syncNow = async () => {
    await recomputeGoalInstance(goalInstanceId).catch(reportUnexpected);
    triggerBackgroundSync(optional.syncDatabase);
  };
  return (
    <>
      <SheetMenu
        visible={visible}
        onClose={onClose}
        title={name}
        items={[
          canManage && {
            title: t('Edit goal'),
            icon: 'create-outline',
            onPress: () => navigation.navigate('GoalEditor', { goalInstanceId }),
          },
          { title: t('Reminder'), icon: 'notifications-outline', onPress: () => setSheet('reminder') },
          canManage && {
            title: t('Invite a friend'),
            icon: 'person-add-outline',
            onPress: () => setSheet('invite'),
          },
          canShare &&
            visibility !== 'PRIVATE' && { title: t('Share'), icon: 'share-outline', onPress: share },
          isAutomatic(goal) && {
            title: t('Count again now'),
            icon: 'refresh-outline',
            onPress: syncNow,
          },
          canRemove && {
            title: canLeave ? t('Leave goal') : t('Delete goal'),
            icon: canLeave ? 'exit-outline' : 'trash-outline',
            destructive: true,
            onPress: remove,
            confirm: {
              title: canLeave ? t('Leave this goal?') : t('Delete this goal?'),
              message: t(removalLoss(goal, viewer.creatorProfileId)),
              confirmLabel: canLeave ? t('Leave') : t('Delete'),
            },
          },
        ]}
      />
      <GoalReminderSheet goal={goal} visible={sheet === 'reminder'} onClose={() => setSheet(null)} />
      <InviteSheet
        goalInstanceId={goalInstanceId}
        visible={sheet === 'invite'}
        onClose={() => setSheet(null)}
      />
      <AlertDialog {...alertProps} />
    </>
  );
}
