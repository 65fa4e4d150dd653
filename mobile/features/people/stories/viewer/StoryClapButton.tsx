import type { StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { ClapButton } from '#/features/reactions/claps/ClapButton';
import { useFeedClaps } from '#/features/reactions/claps/useFeedClaps';

interface StoryClapButtonProps {
  item: StoryItem;
  accentColor: string;
  accessibilityLabel: string;
}

export function StoryClapButton({ item, accentColor, accessibilityLabel }: StoryClapButtonProps) {
  const claps = useFeedClaps({
    clapTargetId: item.feedItemId,
    clapKind: item.feedItemType === 'ACTIVITY' ? 'activity' : 'workout',
    initialUserClaps: item.userClaps,
    initialTotalClaps: item.totalClaps,
  });
  return (
    <ClapButton
      claps={claps}
      tone="story"
      idleColor="#ffffff"
      activeColor={accentColor}
      accessibilityLabel={accessibilityLabel}
      testID="story-viewer-high-five"
    />
  );
}
