import { createPosterLoader } from '@corvanta/shared/src/utils/createPosterLoader';
import { Image } from 'expo-image';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { loadLittle } from '../video/loadLittle';

interface VideoStillProps {
  uri: string;
}

const WIDTH = 720;

/** A phone has few video decoders, so few players are open at a time, and none after it has delivered its picture. */
const stills = createPosterLoader<VideoThumbnail>(
  async (uri) => {
    const player = createVideoPlayer(uri);
    loadLittle(player);
    try {
      const [picture] = await player.generateThumbnailsAsync(0, { maxWidth: WIDTH });
      return picture;
    } finally {
      player.release();
    }
  },
  { limit: 40, concurrency: 2 },
);

/** The first picture of a video, cropped to fill its place. One that can't be read shows nothing. */
export function VideoStill({ uri }: VideoStillProps) {
  const [loaded, setLoaded] = useState<{ uri: string; picture: VideoThumbnail | null }>();
  useEffect(() => {
    let isWanted = true;
    void stills.load(uri).then((picture) => isWanted && setLoaded({ uri, picture }));
    return () => {
      isWanted = false;
    };
  }, [uri]);
  const picture = loaded?.uri === uri ? loaded.picture : stills.peek(uri);
  if (!picture) return null;
  return <Image source={picture} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />;
}
