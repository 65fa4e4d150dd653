import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { StoryGroup } from '@corvanta/shared/src/people/stories/storyGroups';
import { isStoryGroupSeen } from '@corvanta/shared/src/people/stories/storyRules';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { KeptPlace } from '#/components/lazy/KeptPlace';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { PressableScale } from '#/components/press/PressableScale';
import { toast } from '#/components/toast/toast';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onFeedPulled } from '#/shell/requests/feedPull';
import { ComingStories, STORY_FACE } from '../../feed/ComingStories';
import { useFeedStories } from '../data/useFeedStories';
import { onStoryChange, openStories } from '../openStories';

const RING = 2.5;
const FACE = STORY_FACE - 2 * (RING + 3);

/** The faces of those who have photographed their training since yesterday. */
export function StoryRow() {
  const { t } = useLocalization();
  const { groups, readGroups, seen, isLoading, reload } = useFeedStories();
  useEffect(() => onFeedPulled(reload), [reload]);
  useEffect(() => onStoryChange(reload), [reload]);
  const open = async (creatorProfileId: string) => {
    const current = await readGroups();
    const groupIndex = current.findIndex((group) => group.creatorProfileId === creatorProfileId);
    if (groupIndex < 0) toast.info(t('This story is over'));
    else openStories({ groups: current, groupIndex, onStoriesChanged: reload });
  };
  if (isLoading) return <ComingStories />;
  return (
    <KeptPlace part="stories" isComing={false}>
      {groups.length > 0 && (
        <View style={styles.row}>
          <HorizontalScroll
            data={groups}
            keyExtractor={({ creatorProfileId }) => creatorProfileId}
            gap={spacing.sm}
            contentPadding={spacing.lg - spacing.xs}
            renderItem={({ item }) => (
              <StoryFace
                group={item}
                isSeen={isStoryGroupSeen(item, seen)}
                onPress={() => void open(item.creatorProfileId)}
              />
            )}
          />
        </View>
      )}
    </KeptPlace>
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

const styles = StyleSheet.create({
  /** It runs to the page's edges. */
  row: { marginHorizontal: -spacing.lg, marginVertical: -spacing.xs },
  /** Its margin leaves room for the focus. */
  face: { width: STORY_FACE + spacing.xs, marginVertical: spacing.xs, alignItems: 'center', gap: 6 },
  ring: {
    width: STORY_FACE,
    height: STORY_FACE,
    borderRadius: STORY_FACE / 2,
    borderWidth: RING,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { width: '100%' },
});
