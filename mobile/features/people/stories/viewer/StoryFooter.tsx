import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useKeyboardInset } from '#/platform/keyboard/keyboardInset';
import { StoryClapButton } from './StoryClapButton';
import { StoryOwnerBar } from './StoryOwnerBar';
import { StoryReply } from './StoryReply';
import type { useStoryFrames } from './useStoryFrames';

const ACCENT = '#F2B233';

interface StoryFooterProps {
  stories: ReturnType<typeof useStoryFrames>;
  frame: StoryViewerFrame;
  /** Draws the frame with its figures. */
  capture: () => Promise<Uint8Array<ArrayBuffer>>;
  /** Something lies over the story, and time stands still. */
  onCover: (isCovered: boolean) => void;
  onClose: () => void;
  onStoriesChanged?: (() => void) | undefined;
}

/** What people do about a story: friends cheer and answer, the owner looks who was there. */
export function StoryFooter({ stories, frame, onCover, ...more }: StoryFooterProps) {
  const { t } = useLocalization();
  const inset = useKeyboardInset();
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -inset.get() }] }));
  const { isSelf = false, creatorProfile } = stories.group ?? {};
  if (isSelf) return <StoryOwnerBar stories={stories} frame={frame} onCover={onCover} {...more} />;
  return (
    <Animated.View style={[styles.row, lifted]}>
      <View style={styles.grow}>
        {creatorProfile?.userId && (
          <StoryReply userId={creatorProfile.userId} frame={frame} onWriting={onCover} />
        )}
      </View>
      <StoryClapButton item={frame.item} accentColor={ACCENT} accessibilityLabel={t('High five')} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md, paddingHorizontal: spacing.lg },
  grow: { flex: 1 },
});
