import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, isVaviMedia, STORY_VIDEO_MAX_SECONDS } from '@corvanta/shared/src/media/storyMedia';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoPoster } from '#/components/video/VideoPoster';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CapturedImage } from '#/platform/capture/CapturedImage';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { StoryFilm } from './StoryFilm';

export const STORY_IMAGE_WIDTH = 1280;
export const PHOTO_MS = 5000;
const LONGEST_VIDEO_MS = STORY_VIDEO_MAX_SECONDS * 1000;
/** Height by width: what is less upright would lose too much at its sides. */
const FILLS_FROM = 1.4;

interface StoryPictureProps {
  media: MediaAsset;
  alt: string;
  isPlaying: boolean;
  isMuted: boolean;
  hasFailed: boolean;
  /** Its owner can save a picture of it. */
  isOwn: boolean;
  /** It is on the screen, and stays there so long. */
  onReady: (durationMs: number) => void;
  onFail: () => void;
}

/** A photo or video from edge to edge. One that is wider than the screen lies on its own colours. */
export function StoryPicture({ media, alt, hasFailed, isOwn, onReady, onFail, ...film }: StoryPictureProps) {
  const { t } = useLocalization();
  const { fileUrl, thumbHash, width, height } = media;
  const placeholder = thumbHash ? { thumbhash: thumbHash } : null;
  if (hasFailed) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.failed]}>
        <Icon name="cloud-offline-outline" size={36} color="#fff" />
        <Text color="#fff">{t('This can’t be shown right now.')}</Text>
      </View>
    );
  }
  if (isStoryVideo(media)) {
    return (
      <View {...drawingOf(alt)} style={StyleSheet.absoluteFill}>
        <VideoPoster
          uri={fileUrl ?? ''}
          thumbHash={thumbHash}
          badge={false}
          style={StyleSheet.absoluteFill}
        />
        <StoryFilm
          url={fileUrl ?? ''}
          {...film}
          onReady={(durationMs) =>
            onReady(durationMs > 0 ? Math.min(durationMs, LONGEST_VIDEO_MS) : PHOTO_MS)
          }
          onFail={onFail}
        />
      </View>
    );
  }
  // What stands at the edges of a share card belongs to it.
  const fills = !isVaviMedia(media) && (!width || !height || height / width >= FILLS_FROM);
  const source = getMediaAssetImageUrl(media, STORY_IMAGE_WIDTH);
  const picture = {
    accessibilityLabel: alt,
    placeholder: fills ? placeholder : null,
    contentFit: fills ? 'cover' : 'contain',
    onLoad: () => onReady(PHOTO_MS),
    onError: onFail,
    style: StyleSheet.absoluteFill,
  } as const;
  return (
    <>
      {!fills && (
        <Image
          source={getMediaAssetImageUrl(media, 400)}
          blurRadius={30}
          contentFit="cover"
          style={[StyleSheet.absoluteFill, styles.ground]}
        />
      )}
      {isOwn && source ? (
        <CapturedImage {...picture} source={{ uri: source }} />
      ) : (
        <Image {...picture} source={source} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  ground: { opacity: 0.6 },
  failed: { alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.xl },
});
