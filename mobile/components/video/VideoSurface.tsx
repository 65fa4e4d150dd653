import { type VideoPlayer, VideoView } from 'expo-video';
import type { ComponentProps } from 'react';
import { FULL_SIZE } from '../kit/constants';

interface VideoSurfaceProps {
  player: VideoPlayer;
  contentFit: 'contain' | 'cover';
}

/** A player's moving picture, without any buttons. */
export function VideoSurface({ player, contentFit }: VideoSurfaceProps) {
  // The phone's and the browser's types of one player differ.
  const surface = { player } as ComponentProps<typeof VideoView>;
  return <VideoView {...surface} contentFit={contentFit} nativeControls={false} style={FULL_SIZE} />;
}
