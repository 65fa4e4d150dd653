interface VideoStillProps {
  uri: string;
}

/** A video that never plays. Browsers draw its first picture, even if scripts may not read it. */
export const VideoStill = ({ uri }: VideoStillProps) => (
  <video
    aria-hidden
    muted
    playsInline
    preload="metadata"
    // Safari shows nothing of a video until its position is set.
    src={uri.includes('#') ? uri : `${uri}#t=0.001`}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover', pointerEvents: 'none' }}
  />
);
