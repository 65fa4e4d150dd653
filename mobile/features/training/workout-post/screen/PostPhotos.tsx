import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { StyleSheet, View } from 'react-native';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { MediaUploadingTile } from '#/components/media-tiles/MediaUploadingTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import type { PostPhoto } from './savePost';

const MOST_PHOTOS = 10;

interface PostPhotosProps {
  media: readonly MediaAsset[];
  onRemoveMedia: (mediaAssetId: string) => void;
  photos: readonly PostPhoto[];
  onAdd: (images: PickedImage[]) => void;
  onRemovePhoto: (photo: PostPhoto) => void;
  /** The photo that is being sent, and how far it is. */
  sending: { uri: string; share: number | undefined } | null;
  disabled: boolean;
}

/** The post's photos: those that the server has, and those that wait to be sent. */
export function PostPhotos(props: PostPhotosProps) {
  const { media, onRemoveMedia, photos, onAdd, onRemovePhoto, sending, disabled } = props;
  const { t } = useLocalization();
  const room = MOST_PHOTOS - media.length - photos.length;
  return (
    <View style={styles.bleed}>
      <PostMediaStrip contentStyle={styles.strip}>
        {media.map((asset, index) => {
          const { mediaAssetId = '', fileUrl, thumbHash } = asset;
          const isVideo = isStoryVideo(asset);
          return (
            <MediaTile
              key={mediaAssetId || index}
              uri={fileUrl}
              thumbHash={thumbHash}
              isVideo={isVideo}
              accessibilityLabel={isVideo ? t('Video') : t('Photo')}
              removeLabel={isVideo ? t('Remove the video') : t('Remove the photo')}
              {...(!disabled && { onRemove: () => onRemoveMedia(mediaAssetId) })}
            />
          );
        })}
        {photos.map((photo) =>
          sending?.uri === photo.image.uri ? (
            <MediaUploadingTile
              key={photo.image.uri}
              accessibilityLabel={t('Sending the photo')}
              progress={sending.share}
              stage={t('Sending')}
            />
          ) : (
            <MediaTile
              key={photo.image.uri}
              uri={photo.image.uri}
              accessibilityLabel={t('Photo')}
              removeLabel={t('Remove the photo')}
              {...(!disabled && { onRemove: () => onRemovePhoto(photo) })}
            />
          ),
        )}
        <AddPhotoTiles room={room} disabled={disabled} onAdd={onAdd} />
      </PostMediaStrip>
    </View>
  );
}

/** The strip runs to the screen's edges, and begins with the page's other content. */
const styles = StyleSheet.create({
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
