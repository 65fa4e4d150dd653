import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, postStoryMedia } from '@corvanta/shared/src/media/storyMedia';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import { VideoPoster } from '#/components/video/VideoPoster';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WorkoutMediaRowProps {
  media: readonly MediaAsset[] | null | undefined;
  /** Tells what the pictures are of. */
  title: string;
}

const HEIGHT = 220;
/** Width by height: neither slivers nor a panorama that hides what follows. */
const NARROWEST = 0.6;
const WIDEST = 1.5;
const PHOTO_RATIO = 0.75;
const ZOOM_WIDTH = 1280;

/** A workout's photos and videos. */
export function WorkoutMediaRow({ media, title }: WorkoutMediaRowProps) {
  const [opened, setOpened] = useState<string | null>(null);
  const items = postStoryMedia(media);
  const pictures = items.flatMap((item) => {
    const uri = isStoryVideo(item) ? null : getMediaAssetImageUrl(item, ZOOM_WIDTH);
    return uri ? [{ uri, alt: title }] : [];
  });
  if (items.length === 0) return null;
  return (
    <>
      <HorizontalScroll
        data={items}
        keyExtractor={({ mediaAssetId, fileUrl }, index) => `${index}-${mediaAssetId ?? fileUrl ?? ''}`}
        gap={spacing.sm}
        contentPadding={spacing.lg}
        renderItem={({ item }) => (
          <MediaItem item={item} onOpen={() => setOpened(getMediaAssetImageUrl(item, ZOOM_WIDTH))} />
        )}
      />
      <ImageZoomModal
        visible={opened !== null}
        image={pictures.find(({ uri }) => uri === opened) ?? null}
        images={pictures}
        onClose={() => setOpened(null)}
      />
    </>
  );
}

function MediaItem({ item, onOpen }: { item: MediaAsset; onOpen: () => void }) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const isVideo = isStoryVideo(item);
  const width = tileWidth(item, isVideo);
  const tile = { width, height: HEIGHT, borderRadius: radii.lg };
  const { fileUrl, thumbHash } = item;
  if (isVideo && fileUrl) {
    const poster = (
      <VideoPoster uri={fileUrl} thumbHash={thumbHash} badge={false} style={StyleSheet.absoluteFill} />
    );
    return <VideoPlayer videoUrl={fileUrl} posterOverlay={poster} muted={false} style={tile} />;
  }
  return (
    <PressableScale accessibilityLabel={t('View photo')} onPress={onOpen}>
      <Image
        source={getMediaAssetImageUrl(item, width * 2)}
        placeholder={thumbHash ? { thumbhash: thumbHash } : null}
        contentFit="cover"
        transition={150}
        style={tile}
      />
    </PressableScale>
  );
}

function tileWidth({ width, height }: MediaAsset, isVideo: boolean): number {
  const own = width && height ? width / height : isVideo ? NARROWEST : PHOTO_RATIO;
  return Math.round(HEIGHT * clamp(own, NARROWEST, WIDEST));
}
