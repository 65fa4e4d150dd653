import { Image } from 'expo-image';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

interface VideoStillProps {
  uri: string;
}

const WIDTH = 720;

/** The first picture of a video, cropped to fill its place. One that can't be read shows nothing. */
export function VideoStill({ uri }: VideoStillProps) {
  const [still, setStill] = useState<{ uri: string; picture: VideoThumbnail }>();
  useEffect(() => {
    let isWanted = true;
    // A phone has few video decoders, so the player is released as soon as it has delivered its picture.
    const player = createVideoPlayer(uri);
    void player
      .generateThumbnailsAsync(0, { maxWidth: WIDTH })
      .then(([picture]) => {
        if (isWanted && picture) setStill({ uri, picture });
      })
      .catch(() => undefined)
      .finally(() => player.release());
    return () => {
      isWanted = false;
    };
  }, [uri]);
  if (still?.uri !== uri) return null;
  return <Image source={still.picture} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />;
}
