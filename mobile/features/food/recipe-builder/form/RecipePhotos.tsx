/*
 * Shows the photos of a recipe draft and uploads those that have no id yet. Picking a photo adds
 * it to the draft with a null mediaAssetId; the effect sees that and starts the upload, whose
 * result then replaces the entry or, on failure, removes it. The list belongs to the parent and is
 * changed through functions of its current state, because uploads end in any order while photos
 * are added and removed.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { MediaUploadingTile } from '#/components/media-tiles/MediaUploadingTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useRecipePhotoUpload } from '#/features/food/recipe-pictures/useRecipePhotoUpload';
import type { RecipePhoto } from './recipeDraft';

/**
 * Photos still being sent count too: with four in the list, there is room for two more.
 */
const MOST_PHOTOS = 6;

interface RecipePhotosProps {
  photos: readonly RecipePhoto[];
  /**
   * Takes a function of the current list instead of a finished list, so that an upload that ends
   * late doesn't bring back an older one.
   */
  onChange: (change: (photos: readonly RecipePhoto[]) => RecipePhoto[]) => void;
}

/** The photos of a recipe, of which the first stands for it. They are sent as soon as they are picked. */
export function RecipePhotos({ photos, onChange }: RecipePhotosProps) {
  const { t } = useLocalization();
  const upload = useRecipePhotoUpload();
  const remove = (uri: string) => onChange((all) => all.filter((photo) => photo.uri !== uri));
  // The photo is found by its uri, as its place may have changed meanwhile. If it is no longer in
  // the list, map matches nothing and the result is dropped.
  const send = useLatest(async (image: PickedImage) => {
    const sent = await upload(image);
    if (sent) {
      onChange((all) => all.map((photo) => (photo.uri === image.uri ? sent : photo)));
    } else {
      remove(image.uri);
      toast.error(t('The photo could not be sent'), t('Please try again.'));
    }
  });
  // The uris whose upload has begun. The effect runs again on each change of the list, so without
  // this set, adding a second photo would send the first one again while it is under way.
  const sending = useRef(new Set<string>());
  // Also those of a draft that were under way when the phone ended the app.
  useEffect(() => {
    for (const photo of photos) {
      if (photo.mediaAssetId !== null || sending.current.has(photo.uri)) continue;
      sending.current.add(photo.uri);
      void send.current(photo);
    }
  }, [photos, send]);
  // The null id marks the photo as not sent, which is what makes the effect pick it up.
  const add = (images: readonly PickedImage[]) =>
    onChange((all) => [...all, ...images.map((image) => ({ ...image, mediaAssetId: null }))]);
  return (
    <View style={styles.bleed}>
      <PostMediaStrip contentStyle={styles.strip}>
        {photos.map(({ uri, mediaAssetId }) =>
          mediaAssetId ? (
            <MediaTile
              key={uri}
              uri={uri}
              accessibilityLabel={t('Photo')}
              removeLabel={t('Remove the photo')}
              onRemove={() => remove(uri)}
            />
          ) : (
            <MediaUploadingTile key={uri} accessibilityLabel={t('Sending the photo')} />
          ),
        )}
        <AddPhotoTiles room={MOST_PHOTOS - photos.length} onAdd={add} />
      </PostMediaStrip>
    </View>
  );
}

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
