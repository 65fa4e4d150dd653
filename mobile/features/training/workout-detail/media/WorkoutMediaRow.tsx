import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, postStoryMedia } from '@corvanta/shared/src/media/storyMedia';
import { useState } from 'react';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { PostMediaItem } from '#/components/media-tiles/PostMediaItem';
import { spacing } from '#/components/type/tokens';

interface WorkoutMediaRowProps {
  media: readonly MediaAsset[] | null | undefined;
  /** Tells what the pictures are of. */
  title: string;
}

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
          <PostMediaItem item={item} onOpen={() => setOpened(getMediaAssetImageUrl(item, ZOOM_WIDTH))} />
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
