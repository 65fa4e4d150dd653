import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { MediaUploadingTile } from '#/components/media-tiles/MediaUploadingTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useActivityPhotos } from './useActivityPhotos';

const MOST_PHOTOS = 10;
const ZOOM_WIDTH = 1280;

interface ActivityPhotosProps {
  activity: FitnessActivity;
  isOwner: boolean;
}

/** An activity's pictures. Its owner adds and removes them. */
export function ActivityPhotos({ activity, isOwner }: ActivityPhotosProps) {
  const { t } = useLocalization();
  const { add, remove, pendingCount, alertProps } = useActivityPhotos(activity);
  const [opened, setOpened] = useState<string | null>(null);
  const { mediaAssets = [] } = activity;
  if (mediaAssets.length === 0 && !isOwner) return null;
  const pictures = mediaAssets.flatMap((asset) => {
    const uri = isStoryVideo(asset) ? null : getMediaAssetImageUrl(asset, ZOOM_WIDTH);
    return uri ? [{ uri, alt: t('Photo') }] : [];
  });
  const room = MOST_PHOTOS - mediaAssets.length;
  return (
    <View style={styles.photos}>
      <View style={styles.bleed}>
        <PostMediaStrip contentStyle={styles.strip}>
          {mediaAssets.map((asset) => {
            const { mediaAssetId = '', fileUrl, thumbHash } = asset;
            const isVideo = isStoryVideo(asset);
            return (
              <MediaTile
                key={mediaAssetId}
                uri={fileUrl}
                thumbHash={thumbHash}
                isVideo={isVideo}
                accessibilityLabel={isVideo ? t('Video') : t('View photo')}
                onPress={isVideo ? undefined : () => setOpened(getMediaAssetImageUrl(asset, ZOOM_WIDTH))}
                removeLabel={isVideo ? t('Remove the video') : t('Remove the photo')}
                onRemove={isOwner && pendingCount === 0 ? () => void remove(mediaAssetId) : undefined}
              />
            );
          })}
          {Array.from({ length: pendingCount }, (_none, place) => (
            <MediaUploadingTile
              key={place}
              accessibilityLabel={t('Sending the photo')}
              stage={t('Sending')}
            />
          ))}
          {isOwner && room > 0 && <AddPhotoTiles room={room} disabled={pendingCount > 0} onAdd={add} />}
        </PostMediaStrip>
      </View>
      {isOwner && room <= 0 && (
        <Text variant="caption" color="textSecondary">
          {t('There is room for {count} photos. Remove one to add another.', { count: MOST_PHOTOS })}
        </Text>
      )}
      <ImageZoomModal
        visible={opened !== null}
        image={pictures.find(({ uri }) => uri === opened) ?? null}
        images={pictures}
        onClose={() => setOpened(null)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

/** The strip runs to the screen's edges, and begins with the page's other content. */
const styles = StyleSheet.create({
  photos: { gap: spacing.sm },
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
