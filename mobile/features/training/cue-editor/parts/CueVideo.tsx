import { extractYouTubeId } from '@corvanta/shared/src/media/youTube';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import { YouTubeCuePlayer } from '#/components/video/YouTubeCuePlayer';

interface CueVideoProps {
  videoUrl: string;
  /** A new object for each jump. */
  seekRequest: { seconds: number } | null;
  onProgress: (seconds: number) => void;
  onFailed: () => void;
}

/** The video whose exercises are written down. */
export function CueVideo({ videoUrl, seekRequest, onProgress, onFailed }: CueVideoProps) {
  const [isPlaying, setPlaying] = useState(false);
  const videoId = extractYouTubeId(videoUrl);
  const shared = { seekRequest, onPlaybackProgress: onProgress, onPlaybackError: onFailed };
  return videoId ? (
    <View style={styles.video}>
      <YouTubeCuePlayer {...shared} videoId={videoId} playing={isPlaying} onPlayingChange={setPlaying} />
    </View>
  ) : (
    <VideoPlayer {...shared} videoUrl={videoUrl} contentFit="contain" style={styles.video} />
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 16 / 9, borderRadius: 12, overflow: 'hidden' },
});
