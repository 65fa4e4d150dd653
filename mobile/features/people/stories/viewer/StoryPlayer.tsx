import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, isVaviMedia } from '@corvanta/shared/src/media/storyMedia';
import { frameMediaKey } from '@corvanta/shared/src/people/stories/storyFrames';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { type HostInstance, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { captureAsPng } from '#/platform/capture/captureAsPng';
import { markStorySeen, reportStoryView } from '../data/seenStories';
import type { StoryShow } from '../openStories';
import { StoryBars } from './StoryBars';
import { StoryFooter } from './StoryFooter';
import { StoryHeader } from './StoryHeader';
import { PHOTO_MS, STORY_IMAGE_WIDTH, StoryPicture } from './StoryPicture';
import { StoryStatsOverlay } from './StoryStatsOverlay';
import { usePullToClose } from './usePullToClose';
import { useStoryFrames } from './useStoryFrames';
import { useStoryPauses } from './useStoryPauses';
import { Veil } from './Veil';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A story keeps a phone's shape on wide windows. */
const PHONE_RATIO = 9 / 16;
const HOLD_MS = 220;
/** A tap is over by then. */
const TAP_MS = 400;
const FOOT_HEIGHT = 58;

interface Shown {
  key: string;
  durationMs: number;
  hasFailed: boolean;
}

interface StoryPlayerProps {
  show: StoryShow;
  onClose: () => void;
  /** One of the owner's panels has opened or closed. */
  onPanel: (isOpen: boolean) => void;
}

/** Plays one frame after the other. A tap leads on or back, a held finger stops, a pull downwards closes. */
export function StoryPlayer({ show, onClose, onPanel }: StoryPlayerProps) {
  const { t } = useLocalization();
  useStatusBarText('light');
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const stories = useStoryFrames(show, onClose);
  const { group, frame, frames, position, following, next, previous } = stories;
  const [shown, setShown] = useState<Shown | null>(null);
  const [isHeld, setHeld] = useState(false);
  const [isMuted, setMuted] = useState(true);
  /** A panel is open, or somebody writes. */
  const [isCovered, setCovered] = useState(false);
  const { isPaused, isAway, togglePaused } = useStoryPauses({ next, previous }, isCovered);
  const wasHeld = useRef(false);
  const uncoveredAt = useRef(0);
  const cover = (covers: boolean) => {
    if (!covers) uncoveredAt.current = Date.now();
    setCovered(covers);
  };
  const drawn = useRef<HostInstance>(null);
  const story = useRef<HostInstance>(null);
  // Else keys would go on pressing the face that has opened it.
  useEffect(() => story.current?.focus(), []);
  const [footHeight, setFootHeight] = useState(FOOT_HEIGHT);
  const pull = usePullToClose(!isCovered, onClose);

  const key = frame ? `${position.groupIndex}:${frameMediaKey(frame)}` : '';
  const isReady = shown?.key === key;
  const isRunning = isReady && !isHeld && !isCovered && !isAway && !isPaused && !pull.isPulled;
  const name = getCreatorDisplayName(group?.creatorProfile, t('Somebody'));
  const place = { name, number: position.frameIndex + 1, count: frames.length };
  const alt = t('{name}, {number} of {count}', place);
  useEffect(() => announce(alt), [alt]);

  const ahead = following
    .flatMap(({ media }) =>
      isStoryVideo(media) ? [] : (getMediaAssetImageUrl(media, STORY_IMAGE_WIDTH) ?? []),
    )
    .join('\n');
  useEffect(() => {
    if (ahead) Image.prefetch(ahead.split('\n'), 'memory-disk').catch(reportUnexpected);
  }, [ahead]);

  if (!group || !frame) return null;
  const { item, media } = frame;
  const note = (durationMs: number, hasFailed: boolean) => {
    setShown({ key, durationMs, hasFailed });
    if (hasFailed || isReady) return;
    markStorySeen(item.feedItemId);
    if (!group.isSelf) reportStoryView(item.feedItemId);
  };
  const hasFailed = isReady && shown.hasFailed;
  const capture = async () => {
    if (!isReady || hasFailed) throw new Error('Story image is not ready');
    return captureAsPng(drawn, { width: STORY_IMAGE_WIDTH });
  };
  const isWide = width / height > 0.75;
  const size = isWide ? { width: Math.round(height * PHONE_RATIO), height } : { width, height };
  const edges = isWide ? { top: 0, bottom: 0 } : insets;

  const hold = {
    delayLongPress: HOLD_MS,
    onPressIn: () => {
      wasHeld.current = false;
      setHeld(true);
    },
    onLongPress: () => {
      wasHeld.current = true;
    },
    onPressOut: () => setHeld(false),
  };
  /** Lifting a finger that has held or pulled is no tap. */
  const unlessHeld = (go: () => void) => () => {
    if (wasHeld.current || pull.wasPulled()) return;
    // The press has put the keyboard away already, which is all that it is for.
    if (isCovered || Date.now() - uncoveredAt.current < TAP_MS) hideKeyboard();
    else go();
  };
  return (
    <View style={styles.window}>
      <GestureDetector gesture={pull.gesture}>
        <Animated.View
          ref={story}
          tabIndex={-1}
          role="group"
          accessibilityLabel={t('Story of {name}', { name })}
          style={[styles.story, size, isWide && styles.round, pull.style]}
        >
          {/* What people keep of it: neither buttons nor progress. */}
          <View ref={drawn} collapsable={false} style={styles.frame}>
            <StoryPicture
              key={key}
              media={media}
              alt={alt}
              isPlaying={isRunning}
              isMuted={isMuted}
              hasFailed={hasFailed}
              isOwn={group.isSelf}
              onReady={(durationMs) => note(durationMs, false)}
              onFail={() => note(PHOTO_MS, true)}
            />
            {!isVaviMedia(media) && (
              <>
                <Veil edge="bottom" height={380} />
                <View style={[styles.figures, { bottom: footHeight + spacing.lg }]}>
                  <StoryStatsOverlay item={item} />
                </View>
              </>
            )}
          </View>
          <Veil edge="top" height={150} />
          <View style={styles.sides}>
            <Pressable
              {...hold}
              accessibilityRole="button"
              accessibilityLabel={t('Previous')}
              onPress={unlessHeld(previous)}
              style={styles.back}
            />
            <Pressable
              {...hold}
              accessibilityRole="button"
              accessibilityLabel={t('Next')}
              onPress={unlessHeld(next)}
              style={styles.on}
            />
          </View>
          <View style={[styles.top, { paddingTop: edges.top + spacing.md }]}>
            <StoryBars
              count={frames.length}
              index={position.frameIndex}
              frameKey={key}
              durationMs={shown?.durationMs ?? PHOTO_MS}
              isRunning={isRunning}
              onEnd={next}
            />
            <StoryHeader
              group={group}
              item={item}
              isPaused={isPaused}
              onPause={togglePaused}
              isMuted={isStoryVideo(media) ? isMuted : undefined}
              onMute={() => setMuted(!isMuted)}
              onClose={onClose}
            />
          </View>
          <View
            onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
            style={[styles.bottom, { paddingBottom: edges.bottom + spacing.md }]}
          >
            <StoryFooter
              key={item.feedItemId}
              stories={stories}
              frame={frame}
              capture={capture}
              onCover={(covers) => {
                cover(covers);
                if (group.isSelf) onPanel(covers);
              }}
              onClose={onClose}
              onStoriesChanged={show.onStoriesChanged}
            />
          </View>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.94)' },
  story: { overflow: 'hidden', backgroundColor: '#15171c', outlineWidth: 0 },
  round: { borderRadius: 20 },
  sides: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, flexDirection: 'row' },
  back: { flex: 1 },
  on: { flex: 2 },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    pointerEvents: 'box-none',
  },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  frame: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  figures: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
