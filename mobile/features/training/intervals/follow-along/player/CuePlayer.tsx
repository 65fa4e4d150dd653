import { extractYouTubeId } from '@corvanta/shared/src/media/youTube';
import type { FollowAlongVideoSource } from '@corvanta/shared/src/video-cues/followAlongForGroup';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoFallback } from '#/components/video/VideoFallback';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import type { useFollowAlong } from '../useFollowAlong';
import { YouTubeCuePlayer } from './YouTubeCuePlayer';

interface CuePlayerProps {
  source: FollowAlongVideoSource;
  playback: ReturnType<typeof useFollowAlong>;
}

/** Plays the video wherever it lies. If its first address fails, the second one is tried. */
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
  if (!address) return <VideoFallback style={styles.video} showLabel />;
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

const styles = StyleSheet.create({ video: { width: '100%', aspectRatio: 16 / 9 } });
