import { reportCreatorProfile } from '@corvanta/shared/src/api/client/reportCreatorProfile.generated';
import { setWorkoutNotifications } from '@corvanta/shared/src/api/client/setWorkoutNotifications.generated';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSWRConfig } from 'swr';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { pushupChallenges } from '#/features/chat/conversation/pushupChallenges';
import { setBlocked } from '#/features/chat/store/blocking';
import { chatStore } from '#/features/chat/store/chatStore';
import { useBlockQuestion } from '#/features/chat/store/useBlockQuestion';
import { useStorePart } from '#/hooks/useStorePart';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetWorkoutNotifications } from '#/lib/api/hooks/useGetWorkoutNotifications.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { buildProfileUrl } from '#/utils/buildProfileUrl';
import { withReferrer } from '#/utils/withReferrer';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useFollow } from '../../follows/useFollow';
import { profilePlaces } from '../profilePlaces';

/** What else can be done about somebody. */
export function ProfileMenu({ profile }: { profile: PublicProfile }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [isOpen, setIsOpen] = useState(false);
  const { isFollowing } = useFollow(profile);
  const { startChallenge } = pushupChallenges.use();
  const { openLab } = profilePlaces.use();
  const isAdmin = useIsAdmin();
  const refUsername = useAuth().authData?.userInfo?.userName;
  const { guard, isBusy } = useSubmitGuard();
  const { mutate: readAnew } = useSWRConfig();
  const { creatorProfileId, userId, userName, followsYou } = profile;
  const name = getCreatorDisplayName(profile, t('Profile'));
  const bell = useGetWorkoutNotifications(creatorProfileId, { shouldFetch: isOpen && isFollowing });
  const isOn = bell.data?.data.isOn === true;

  const isBlocked = useStorePart(chatStore, ({ blockedUserIds }) => blockedUserIds.includes(userId ?? ''));
  const blockQuestion = useBlockQuestion(userId, name);
  const switchBlock = (blockedId: string) =>
    guard(async () => {
      try {
        await setBlocked(blockedId, !isBlocked);
        void readAnew(() => true);
        toast.success(
          isBlocked ? t('{name} can write to you again', { name }) : t('You have blocked {name}', { name }),
        );
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('That could not be changed'), t('Please try again.'));
      }
    });
  const switchBell = () =>
    guard(async () => {
      try {
        await setWorkoutNotifications(creatorProfileId, { isOn: !isOn });
        await bell.mutate();
        toast.success(
          isOn ? t('You no longer hear of their workouts') : t('You will hear of their workouts'),
        );
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('That could not be changed'), t('Please try again.'));
      }
    });
  const report = () =>
    guard(async () => {
      try {
        await reportCreatorProfile(creatorProfileId, {});
        toast.success(t('Your report is kept'), t('“Block” in this menu keeps them away from you at once.'));
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('The report could not be sent'), t('Please try again.'));
      }
    });
  const share = async () => {
    try {
      await shareOrCopy(
        t('Copied, ready to paste'),
        name,
        withReferrer(buildProfileUrl(userName, userId), refUsername),
      );
    } catch {
      // The person has closed the system's sheet.
    }
  };

  return (
    <>
      <IconHitboxButton accessibilityLabel={t('More')} onPress={() => setIsOpen(true)} style={styles.button}>
        <Icon name="ellipsis-horizontal" />
      </IconHitboxButton>
      <SheetMenu
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        items={[
          userId !== undefined && {
            title: t('Message'),
            icon: 'chatbubble-outline',
            onPress: () => navigation.navigate('ChatConversation', { pendingUserId: userId }),
          },
          isFollowing && {
            title: isOn ? t('Turn off workout notifications') : t('Get workout notifications'),
            icon: isOn ? 'notifications-off-outline' : 'notifications-outline',
            disabled: isBusy || !bell.data,
            onPress: switchBell,
          },
          isFollowing &&
            followsYou === true &&
            userId !== undefined &&
            startChallenge !== undefined && {
              title: t('Pushup Battle'),
              icon: 'fitness-outline',
              onPress: () => startChallenge({ targetUserId: userId, label: name }),
            },
          { title: t('Share'), icon: 'share-outline', onPress: share },
          isAdmin &&
            openLab !== undefined && {
              title: t('Open the lab'),
              icon: 'flask-outline',
              onPress: () => openLab(creatorProfileId, name),
            },
          userId !== undefined && {
            title: isBlocked ? t('Unblock') : t('Block'),
            icon: isBlocked ? 'lock-open-outline' : 'ban-outline',
            disabled: isBusy,
            onPress: () => switchBlock(userId),
            confirm: isBlocked ? undefined : blockQuestion,
          },
          {
            title: isBusy ? t('Reporting...') : t('Report user'),
            icon: 'flag-outline',
            destructive: true,
            disabled: isBusy,
            onPress: report,
            confirm: {
              title: t('Report {name}?', { name }),
              message: t('They are not told who reported them.'),
              confirmLabel: t('Report'),
            },
          },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44 } });
