import { getCreatorDisplayName } from '@corvanta/shared/src/units/formatters';
import type { StoryGroup } from '@corvanta/shared/src/stories/storyGroups';
import { isStoryGroupSeen } from '@corvanta/shared/src/stories/storyRules';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onFeedPulled } from '#/shell/requests/feedPull';
import { useFeedStories } from '../data/useFeedStories';
import { onStoryChange, openStories } from '../openStories';

const FACE = 62;
const RING = 2.5;
const GAP = 3;
const WHOLE = FACE + 2 * (RING + GAP);

/** The faces of those who have photographed their training since yesterday. */
export function StoryRow() {
  const { groups, seen, isLoading, reload } = useFeedStories();
  useEffect(() => onFeedPulled(reload), [reload]);
  useEffect(() => onStoryChange(reload), [reload]);
  if (isLoading && groups.length === 0) return <Bones />;
  if (groups.length === 0) return null;
  return (
    <View style={styles.row}>
      <HorizontalScroll
        data={groups}
        keyExtractor={({ creatorProfileId }) => creatorProfileId}
        gap={spacing.sm}
        contentPadding={spacing.lg - spacing.xs}
        renderItem={({ item, index }) => (
          <StoryFace
            group={item}
            isSeen={isStoryGroupSeen(item, seen)}
            onPress={() => openStories({ groups, groupIndex: index, onStoriesChanged: reload })}
          />
        )}
      />
    </View>
  );
}

interface StoryFaceProps {
  group: StoryGroup;
  isSeen: boolean;
  onPress: () => void;
}

function StoryFace({ group: { isSelf, creatorProfile }, isSeen, onPress }: StoryFaceProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  const label = isSelf
    ? t('Your story')
    : isSeen
      ? t('Story of {name}, seen', { name })
      : t('New story of {name}', { name });
  const [first = name] = name.split(' ');
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.face}
    >
      <View style={[styles.ring, { borderColor: isSeen ? colors.border : colors.primary }]}>
        <Avatar
          isNamed
          size={FACE}
          name={name}
          uri={creatorProfile?.profilePhoto?.fileUrl}
          thumbHash={creatorProfile?.profilePhoto?.thumbHash}
        />
      </View>
      <Text
        variant={isSeen ? 'caption' : 'tabLabel'}
        color={isSeen ? 'textSecondary' : 'text'}
        numberOfLines={1}
        align="center"
        maxFontSizeMultiplier={1.3}
        style={styles.name}
      >
        {isSelf ? t('Your story') : first}
      </Text>
    </PressableScale>
  );
}

const Bones = () => (
  <View style={styles.bones}>
    {[0, 1, 2, 3, 4].map((place) => (
      <View key={place} style={styles.face}>
        <Bone width={WHOLE} height={WHOLE} borderRadius={WHOLE / 2} delay={place * 80} />
        <Bone width={40} height={10} delay={place * 80} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  /** It runs to the page's edges. */
  row: { marginHorizontal: -spacing.lg, marginVertical: -spacing.xs },
  /** Its margin leaves room for the focus. */
  face: { width: WHOLE + spacing.xs, marginVertical: spacing.xs, alignItems: 'center', gap: 6 },
  ring: {
    width: WHOLE,
    height: WHOLE,
    borderRadius: WHOLE / 2,
    borderWidth: RING,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { width: '100%' },
  bones: { flexDirection: 'row', gap: spacing.sm, overflow: 'hidden' },
});
