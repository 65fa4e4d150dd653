import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { getFeedItemEventTime } from '@corvanta/shared/src/people/feedItems';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WaitingMark } from '#/components/type/WaitingMark';
import { useToday } from '#/hooks/useToday';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { TodayBadge } from './TodayBadge';

interface CardAuthorProps {
  feedItem: FeedItem;
  isOwner: boolean;
  /** The server doesn't have it yet. */
  isWaiting: boolean;
  onOpenMenu: () => void;
}

/** Who it was, and when. */
export function CardAuthor({ feedItem, isOwner, isWaiting, onOpenMenu }: CardAuthorProps) {
  const { t, language } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorProfileId, squadName } = feedItem;
  // A new name or picture shows before the feed is read again.
  const own = useAuth().authData?.userInfo.creatorProfile;
  const creatorProfile = (isOwner && own) || feedItem.creatorProfile;
  const today = useToday();
  const at = getFeedItemEventTime(feedItem);
  const when = at === 0 ? '' : historyTimestamp(new Date(at).toISOString(), t, toDeviceLocale(language));
  const isToday = at > 0 && toLocalYmd(new Date(at)) === today;
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  // Where room is short, the name is cut off: in the squad it stands above anyway.
  const line = squadName ? `${when} · ${squadName}` : when;
  return (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityLabel={t("Open {name}'s profile", { name })}
        accessibilityHint={line}
        disabled={!creatorProfileId}
        onPress={() => creatorProfileId && navigation.navigate('CreatorProfile', { creatorProfileId })}
        style={styles.person}
      >
        <Avatar
          uri={creatorProfile?.profilePhoto?.fileUrl}
          thumbHash={creatorProfile?.profilePhoto?.thumbHash}
          name={name}
          isNamed
          size={44}
        />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={1}>
            {isOwner ? t('You') : name}
          </Text>
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {line}
          </Text>
        </View>
      </PressableOpacity>
      {isWaiting && <WaitingMark size={16} />}
      {isToday && <TodayBadge />}
      {feedItem.feedItemId && (
        <IconHitboxButton
          accessibilityLabel={t('What to do with it')}
          onPress={onOpenMenu}
          style={styles.menu}
        >
          <Icon name="ellipsis-horizontal" size={20} color="textSecondary" />
        </IconHitboxButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
  // Its dots stand on the card's edge, and its room beyond.
  menu: { width: 44, height: 44, marginRight: -spacing.md },
});
