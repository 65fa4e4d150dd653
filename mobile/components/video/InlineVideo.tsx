import { useEvent } from 'expo';
import { useVideoPlayer } from 'expo-video';
import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { loadLittle } from '#/platform/video/loadLittle';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { Icon } from '../type/Icon';
import { spacing } from '../type/tokens';
import { VideoFallback } from './VideoFallback';
import { VideoSurface } from './VideoSurface';
import { isPlayerPlaying, setPlaying, setUp } from './playerState';
import { type PlaybackProps, usePlayback } from './usePlayback';

export interface InlineVideoProps extends PlaybackProps {
  videoUrl: string;
  contentFit?: 'cover' | 'contain' | undefined;
  /** Lies over the video until it first plays. */
  posterOverlay?: ReactNode;
  showUnavailableLabel?: boolean | undefined;
  autoPlay?: boolean | undefined;
  muted?: boolean | undefined;
  loop?: boolean | undefined;
}

export function InlineVideo({
  videoUrl,
  contentFit = 'cover',
  posterOverlay,
  showUnavailableLabel = true,
  autoPlay = false,
  muted = true,
  loop = false,
  ...playback
}: InlineVideoProps) {
  const { t } = useLocalization();
  const player = useVideoPlayer(videoUrl, loadLittle);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: isPlayerPlaying(player) });
  const [chosenMuted, setChosenMuted] = useState<boolean | null>(null);
  const isMuted = chosenMuted ?? muted;
  const [hasPlayed, setHasPlayed] = useState(false);
  if (isPlaying && !hasPlayed) setHasPlayed(true);

  // A browser's video begins to load before it is on the page, and an early failure goes unheard: it waits for the page.
  const [isMounted, setMounted] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- the second draw is what is wanted
  useLayoutEffect(() => setMounted(true), []);
  // The sound is switched off first, because browsers don't start audible videos by themselves.
  useEffect(() => setUp(player, { muted: isMuted, loop }), [isMuted, loop, player]);
  // Playing a video that can't be loaded causes an error in browsers that can't be caught, so this waits until it
  // has loaded.
  const [isLoaded, setLoaded] = useState(false);
  if (status === 'readyToPlay' && !isLoaded) setLoaded(true);
  usePlayback(player, { isLoaded, isPlaying }, playback);
  useEffect(() => {
    if (isMounted && isLoaded) setPlaying(player, autoPlay);
  }, [autoPlay, isLoaded, isMounted, player]);

  if (status === 'error' || !videoUrl.trim()) {
    return <VideoFallback style={StyleSheet.absoluteFill} showLabel={showUnavailableLabel} />;
  }
  return (
    <>
      {isMounted && <VideoSurface player={player} contentFit={contentFit} />}
      {!hasPlayed && posterOverlay}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isPlaying ? t('Pause video') : t('Play video')}
        onPress={() => setPlaying(player, !isPlayerPlaying(player))}
        style={[StyleSheet.absoluteFill, styles.touchArea]}
      >
        {!isPlaying && (
          <View style={styles.pausedBadge}>
            <Icon name="play" size={14} color="#fff" style={styles.playGlyph} />
          </View>
        )}
      </Pressable>
      <IconHitboxButton
        accessibilityLabel={isMuted ? t('Turn sound on') : t('Turn sound off')}
        hitSlop={8}
        onPress={() => setChosenMuted(!isMuted)}
        style={styles.muteButton}
      >
        <Icon name={isMuted ? 'volume-mute' : 'volume-high'} size={18} color="#fff" />
      </IconHitboxButton>
    </>
  );
}

const styles = StyleSheet.create({
  touchArea: { alignItems: 'flex-end', justifyContent: 'flex-end', padding: spacing.md },
  pausedBadge: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  playGlyph: { marginLeft: 1 },
  muteButton: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: 'rgba(0,0,0,0.58)',
  },
});
