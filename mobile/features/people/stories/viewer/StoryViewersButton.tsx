import type { StoryViewer } from '@corvanta/shared/src/people/stories/storyGroups';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const FACE = 21;
const OVERLAP = 8;

interface StoryViewersButtonProps {
  viewers: readonly StoryViewer[];
  onPress: () => void;
}

/** The first who looked, and how many there were. */
export function StoryViewersButton({ viewers, onPress }: StoryViewersButtonProps) {
  const { t } = useLocalization();
  const count = viewers.length;
  const label = count === 0 ? t('Nobody yet') : count === 1 ? t('1 viewer') : t('{count} viewers', { count });
  return (
    <PressableOpacity
      accessibilityLabel={label}
      disabled={count === 0}
      onPress={onPress}
      style={styles.button}
    >
      {count === 0 ? (
        <Icon name="eye-outline" size={20} color="#fff" />
      ) : (
        <AvatarStack
          people={viewers.map(({ creatorProfile }, index) => ({
            key: creatorProfile.creatorProfileId ?? String(index),
            name: getCreatorDisplayName(creatorProfile, ''),
            uri: creatorProfile.profilePhoto?.fileUrl,
            thumbHash: creatorProfile.profilePhoto?.thumbHash,
          }))}
          total={Math.min(count, 3)}
          size={FACE}
          overlap={OVERLAP}
          ground="#15171c"
        />
      )}
      <Text variant="label" color="#fff">
        {label}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
});
