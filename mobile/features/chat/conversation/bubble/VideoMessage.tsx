import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { Image } from '#/components/image/Image';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { setPlaying } from '#/components/video/playerState';
import { VideoPoster } from '#/components/video/VideoPoster';
import { useLocalization } from '#/lib/localization/useLocalization';
import { loadLittle } from '#/platform/video/loadLittle';
import { MEDIA_WIDTH } from './bubbleProps';

interface VideoMessageProps {
  uri: string;
  media: MediaAsset | undefined;
}

const USUAL_RATIO = 4 / 3;
const TALLEST = 320;

/** A film that plays in its bubble, with the platform's own controls. */
export function VideoMessage({ uri, media }: VideoMessageProps) {
  const { t } = useLocalization();
  const { textOnImage } = useThemeColors();
  const player = useVideoPlayer(uri, (waiting) => {
    waiting.keepScreenOnWhilePlaying = false;
    loadLittle(waiting);
  });
  const [isStarted, setStarted] = useState(false);
  const { width, height, thumbHash, imageVariants } = media ?? {};
  const ratio = width && height ? height / width : USUAL_RATIO;
  const still = imageVariants?.[0]?.fileUrl;
  const surface = { player } as ComponentProps<typeof VideoView>; // the phone's and the browser's types differ
  return (
    <View style={[styles.frame, { height: Math.min(TALLEST, Math.round(MEDIA_WIDTH * ratio)) }]}>
      <VideoView {...surface} contentFit="cover" nativeControls style={StyleSheet.absoluteFill} />
      {!isStarted && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('Play video')}
          onPress={() => {
            setStarted(true);
            setPlaying(player, true);
          }}
          style={[StyleSheet.absoluteFill, styles.cover]}
        >
          {still ? (
            <Image source={still} contentFit="cover" style={StyleSheet.absoluteFill} />
          ) : (
            <VideoPoster uri={uri} thumbHash={thumbHash} badge={false} style={StyleSheet.absoluteFill} />
          )}
          <Icon name="play" size={38} color={textOnImage} />
        </PressableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: MEDIA_WIDTH, borderRadius: 18, overflow: 'hidden' },
  cover: { alignItems: 'center', justifyContent: 'center' },
});
