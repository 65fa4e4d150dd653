import type { CoachWelcomeVideo } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet } from 'react-native';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import { VideoPoster } from '#/components/video/VideoPoster';

/** Width by height. */
const NARROWEST = 0.75;
const WIDEST = 1.78;
/** An upright film leaves room for what follows. */
const TALLEST = 320;

/** A coach's film for new clients. */
export function WelcomeFilm({ video, onPlay }: { video: CoachWelcomeVideo; onPlay?: () => void }) {
  const { radii } = useThemeShape();
  const { fileUrl, ratio } = video;
  const aspectRatio = clamp(ratio ?? NARROWEST, NARROWEST, WIDEST);
  const shape = { aspectRatio, maxWidth: TALLEST * aspectRatio, borderRadius: radii.md };
  return (
    <VideoPlayer
      videoUrl={fileUrl}
      muted={false}
      onPlayingChange={(isPlaying) => isPlaying && onPlay?.()}
      posterOverlay={<VideoPoster uri={fileUrl} style={StyleSheet.absoluteFill} />}
      style={[styles.film, shape]}
    />
  );
}

const styles = StyleSheet.create({ film: { width: '100%', alignSelf: 'center' } });
