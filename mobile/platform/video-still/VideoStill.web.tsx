interface VideoStillProps {
  uri: string;
}

/** A video that never plays: browsers draw its first picture, also of one that scripts may not read. */
export const VideoStill = ({ uri }: VideoStillProps) => (
  <video
    aria-hidden
    muted
    playsInline
    preload="metadata"
    // Safari shows nothing of a video that was not moved.
    src={uri.includes('#') ? uri : `${uri}#t=0.001`}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover', pointerEvents: 'none' }}
  />
);
