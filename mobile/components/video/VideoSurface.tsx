import { type VideoPlayer, VideoView } from 'expo-video';
import type { ComponentProps } from 'react';
import { FULL_SIZE } from '../kit/constants';

interface VideoSurfaceProps {
  player: VideoPlayer;
  contentFit: 'contain' | 'cover';
  /** Android leaves a hole in pictures of the screen where a video plays, unless it is drawn like all else. */
  isCaptured?: boolean | undefined;
}

/** A player's moving picture, without any buttons. */
export function VideoSurface({ player, contentFit, isCaptured = false }: VideoSurfaceProps) {
  // The phone's and the browser's types of one player differ.
  const surface = { player } as ComponentProps<typeof VideoView>;
  return (
    <VideoView
      {...surface}
      {...(isCaptured && { surfaceType: 'textureView' })}
      contentFit={contentFit}
      nativeControls={false}
      style={FULL_SIZE}
    />
  );
}
