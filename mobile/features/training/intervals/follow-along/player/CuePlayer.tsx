import { extractYouTubeId } from '@corvanta/shared/src/media/youTube';
import type { FollowAlongVideoSource } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { pageColumn, spacing } from '#/components/type/tokens';
import { VideoFallback } from '#/components/video/VideoFallback';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import { YouTubeCuePlayer } from '#/components/video/YouTubeCuePlayer';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { useFollowAlong } from '../useFollowAlong';
import { CueClock } from './CueClock';

interface CuePlayerProps {
  source: FollowAlongVideoSource;
  playback: ReturnType<typeof useFollowAlong>;
}

/** Plays the video wherever it lies. If its first address fails, the second one is tried, and then a clock can lead. */
export function CuePlayer({ source: { videoUrl, fallbackVideoUrl }, playback }: CuePlayerProps) {
  const addresses = [videoUrl, fallbackVideoUrl].filter((address) => address !== undefined);
  const [failures, setFailures] = useState(0);
  const address = addresses[failures];
  const videoId = address && extractYouTubeId(address);
  const { isPlaying, initialSeconds, seekRequest, follow, play } = playback;
  const shared = {
    initialPositionSeconds: initialSeconds,
    seekRequest,
    onPlaybackProgress: follow,
    onPlayingChange: play,
    onPlaybackError: () => setFailures((count) => count + 1),
  };
  if (!address) return <WithoutVideo playback={playback} />;
  if (videoId) {
    return (
      <View style={styles.video}>
        <YouTubeCuePlayer key={address} {...shared} videoId={videoId} playing={isPlaying} />
      </View>
    );
  }
  return (
    <VideoPlayer
      key={address}
      {...shared}
      videoUrl={address}
      autoPlay={isPlaying}
      contentFit="contain"
      style={styles.video}
    />
  );
}

function WithoutVideo({ playback }: Pick<CuePlayerProps, 'playback'>) {
  const { t } = useLocalization();
  const [isTimed, setIsTimed] = useState(false);
  if (isTimed) return <CueClock playback={playback} />;
  const start = () => {
    setIsTimed(true);
    playback.play(true);
  };
  return (
    <View style={styles.absent}>
      <VideoFallback style={styles.panel} showLabel />
      <Button icon="timer-outline" title={t('Train by the clock')} onPress={start} />
    </View>
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 16 / 9 },
  absent: { ...pageColumn, gap: spacing.lg },
  panel: { height: 88, borderRadius: 16 },
});
