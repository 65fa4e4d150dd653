import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { SilentLoop } from '#/components/video/SilentLoop';
import { VideoFallback } from '#/components/video/VideoFallback';
import { VideoErrorBoundary } from '#/components/video/VideoErrorBoundary';
import { useLocalization } from '#/lib/localization/useLocalization';
import { HeroPosterFallback } from './HeroPosterFallback';
import { VideoLoadingOverlay } from './VideoLoadingOverlay';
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
  const [filledKey, setFilledKey] = useState<string>();
  const isFilled = filledKey === videos[activeVideoIndex]?.key;
  const follow = (offset: number) => {
    if (width <= 0 || videos.length <= 1) return;
    const index = pageAtOffset(offset, width, videos.length);
    if (index !== activeVideoIndex) onActiveVideoIndexChange(index);
  };
  return (
    <View
      // Black behind a picture that fills the frame would show as a rim around its round corners.
      style={[StyleSheet.absoluteFill, !isFilled && styles.ground]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      >
        {videos.map((video, index) => (
          <View key={video.key} style={[styles.page, { width }, index !== activeVideoIndex && styles.ground]}>
            {index === activeVideoIndex && width > 0 && (
              <VideoPage video={video} pictureUrl={pictureUrl} onFilled={() => setFilledKey(video.key)} />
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
  /** Runs once there is something to see all over the page. */
  onFilled: () => void;
}

function VideoPage({ video, pictureUrl, onFilled }: VideoPageProps) {
  const { t } = useLocalization();
  const isFocused = useIsFocused();
  // The server may spell the address differently from the catalogue. Keeping the first one prevents the video from
  // restarting.
  const [url] = useState(video.url);
  const [state, setState] = useState<'loading' | 'started' | 'failed'>('loading');
  const end = (reached: typeof state) => {
    setState(reached);
    onFilled();
  };
  if (state === 'failed') {
    return pictureUrl ? (
      <HeroPosterFallback posterUrl={pictureUrl} />
    ) : (
      <VideoFallback style={StyleSheet.absoluteFill} />
    );
  }
  return (
    <VideoErrorBoundary fallbackStyle={StyleSheet.absoluteFill}>
      <SilentLoop
        url={url}
        isPlaying={isFocused}
        contentFit="cover"
        onStart={() => end('started')}
        onFail={() => end('failed')}
      />
      {state === 'loading' && (
        <VideoLoadingOverlay
          posterUrl={pictureUrl ?? video.posterUrl}
          posterThumbHash={video.posterThumbHash}
          label={t('Loading video')}
        />
      )}
    </VideoErrorBoundary>
  );
}

const PageDots = ({ count, current }: { count: number; current: number }) => (
  <View role="img" accessibilityLabel={`${current + 1} / ${count}`} style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, index !== current && styles.otherDot]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { height: '100%' },
  ground: { backgroundColor: '#000000' },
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
