import type { StoryGroup, StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatRelativeShort } from '#/features/chat/store/chatTimes';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface StoryHeaderProps {
  group: StoryGroup;
  item: StoryItem;
  isPaused: boolean;
  onPause: () => void;
  /** Undefined where nothing is heard. */
  isMuted: boolean | undefined;
  onMute: () => void;
  onClose: () => void;
}

/** Whose story it is, and how it goes on. */
export function StoryHeader({ group, item, isPaused, isMuted, ...on }: StoryHeaderProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorProfile, creatorProfileId, isSelf } = group;
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  const openProfile = () => {
    on.onClose();
    navigation.navigate('CreatorProfile', { creatorProfileId });
  };
  return (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityLabel={t('View profile: {name}', { name })}
        onPress={openProfile}
        style={styles.person}
      >
        <Avatar
          isNamed
          size={36}
          name={name}
          uri={creatorProfile?.profilePhoto?.fileUrl}
          thumbHash={creatorProfile?.profilePhoto?.thumbHash}
        />
        <View style={styles.words}>
          <Text variant="label" color="#fff" numberOfLines={1}>
            {isSelf ? t('Your story') : name}
          </Text>
          <Text variant="caption" color="rgba(255, 255, 255, 0.86)">
            {formatRelativeShort(Date.parse(item.eventDateTime))}
          </Text>
        </View>
      </PressableOpacity>
      {isMuted !== undefined && (
        <Action
          icon={isMuted ? 'volume-mute' : 'volume-high'}
          label={isMuted ? t('Turn sound on') : t('Turn sound off')}
          onPress={on.onMute}
        />
      )}
      <Action
        icon={isPaused ? 'play' : 'pause'}
        label={isPaused ? t('Play') : t('Pause')}
        onPress={on.onPause}
      />
      <Action icon="close" label={t('Close')} onPress={on.onClose} />
    </View>
  );
}

const Action = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <IconHitboxButton accessibilityLabel={label} hitSlop={0} onPress={onPress} style={styles.action}>
    <Icon name={icon} size={icon === 'close' ? 28 : 22} color="#fff" />
  </IconHitboxButton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  words: { flexShrink: 1 },
  action: { width: 44, height: 44 },
});
