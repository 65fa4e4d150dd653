import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FollowButton } from '../follows/FollowButton';
import { describeNotification } from './describeNotification';
import { notificationPlaces } from './notificationPlaces';

interface NotificationCardProps {
  notification: NotificationItem;
  isNew: boolean;
  onOpen: (notification: NotificationItem) => void;
  /** What can be done about it at once. */
  children?: ReactNode;
}

/** Who did what, and when. */
export function NotificationCard({ notification, isNew, onOpen, children }: NotificationCardProps) {
  const { t, language } = useLocalization();
  const colors = useThemeColors();
  const { ChallengeInvitePills } = notificationPlaces.use();
  const { actorCreatorProfile: actor, createdAt, notificationType } = notification;
  const name = getCreatorDisplayName(actor, t('Somebody'));
  const described = describeNotification(notification, name);
  if (!described) return null;
  const isFollow = notificationType === 'Follow' || notificationType === 'FollowBack';
  return (
    <View style={styles.row}>
      <PressableOpacity onPress={() => onOpen(notification)} style={styles.content}>
        {actor ? (
          <View>
            <Avatar
              uri={actor.profilePhoto?.fileUrl}
              thumbHash={actor.profilePhoto?.thumbHash}
              name={name}
              size={44}
            />
            <View
              style={[styles.mark, { backgroundColor: colors.primaryButton, borderColor: colors.background }]}
            >
              <Icon name={described.icon} size={10} color="onPrimaryButton" />
            </View>
          </View>
        ) : (
          <View style={[styles.sign, { backgroundColor: colors.primaryButton }]}>
            <Icon name={described.icon} size={22} color="onPrimaryButton" />
          </View>
        )}
        <View style={styles.texts}>
          <Text variant={isNew ? 'label' : 'body'} numberOfLines={3}>
            {t(described.text)}
          </Text>
          {createdAt && (
            <Text variant="bodySmall" color="textSecondary">
              {historyTimestamp(createdAt, t, toDeviceLocale(language))}
            </Text>
          )}
        </View>
      </PressableOpacity>
      {isFollow && actor && <FollowButton isMain person={actor} name={name} />}
      {notificationType === 'ChallengeInvite' && ChallengeInvitePills && (
        <ChallengeInvitePills notification={notification} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  content: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
  },
  /** For what nobody did. */
  sign: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  texts: { flex: 1, gap: 2 },
});
