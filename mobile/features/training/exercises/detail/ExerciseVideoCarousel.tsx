import { inDarkAppearance, isDrawnPicture } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { SilentLoop } from '#/components/video/SilentLoop';
import { VideoFallback } from '#/components/video/VideoFallback';
import { VideoErrorBoundary } from '#/components/video/VideoErrorBoundary';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { HeroPosterFallback } from './HeroPosterFallback';
import { pageAtOffset, type VideoItem } from './videoGroups';

interface ExerciseVideoCarouselProps {
  videos: readonly VideoItem[];
  /** The exercise's picture. Lists have brought it onto the device: it shows at once, and without the network. */
  pictureUrl: string | null;
  activeVideoIndex: number;
  onActiveVideoIndexChange: (index: number) => void;
}

/** An exercise's videos side by side. Only the one in view plays. */
export function ExerciseVideoCarousel({
  videos,
  pictureUrl,
  activeVideoIndex,
  onActiveVideoIndexChange,
}: ExerciseVideoCarouselProps) {
  const [width, setWidth] = useState(0);
  const { effectiveTheme } = useMobileTheme();
  const follow = (offset: number) => {
    if (width <= 0 || videos.length <= 1) return;
    const index = pageAtOffset(offset, width, videos.length);
    if (index !== activeVideoIndex) onActiveVideoIndexChange(index);
  };
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      >
        {videos.map((video, index) => (
          <View key={video.key} style={[styles.page, { width }]}>
            {index === activeVideoIndex && width > 0 && (
              <VideoPage key={effectiveTheme} video={video} pictureUrl={pictureUrl} />
            )}
          </View>
        ))}
      </ScrollView>
      {videos.length > 1 && <PageDots count={videos.length} current={activeVideoIndex} />}
    </View>
  );
}

interface VideoPageProps {
  video: VideoItem;
  pictureUrl: string | null;
}

function VideoPage({ video, pictureUrl }: VideoPageProps) {
  const { t } = useLocalization();
  const { isDark } = useMobileTheme();
  const isFocused = useIsFocused();
  // The server may spell the address differently from the catalogue. Keeping the first one prevents the video from
  // restarting.
  const [url] = useState(isDark ? inDarkAppearance(video.url) : video.url);
  const [state, setState] = useState<'loading' | 'started' | 'failed'>('loading');
  if (state === 'failed') {
    return pictureUrl ? (
      <HeroPosterFallback posterUrl={pictureUrl} />
    ) : (
      <VideoFallback style={StyleSheet.absoluteFill} />
    );
  }
  return (
    <VideoErrorBoundary fallbackStyle={StyleSheet.absoluteFill}>
      <View
        {...(state === 'loading'
          ? { role: 'img', accessibilityLabel: t('Loading video') }
          : { 'aria-hidden': true })}
        style={StyleSheet.absoluteFill}
      >
        <HeroPosterFallback
          posterUrl={pictureUrl ?? video.posterUrl}
          posterThumbHash={video.posterThumbHash}
        />
      </View>
      <SilentLoop
        url={url}
        isPlaying={isFocused}
        // A drawing goes on in the frame's ground, and is shown whole.
        contentFit={isDrawnPicture(video.url) ? 'contain' : 'cover'}
        onStart={() => setState('started')}
        onFail={() => setState('failed')}
      />
    </VideoErrorBoundary>
  );
}

const PageDots = ({ count, current }: { count: number; current: number }) => (
  <View {...drawingOf(`${current + 1} / ${count}`)} style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, index !== current && styles.otherDot]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { height: '100%' },
  dots: {
    position: 'absolute',
    bottom: 14,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing.sm,
    pointerEvents: 'none',
  },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: '#ffffff' },
  otherDot: { opacity: 0.45 },
});
