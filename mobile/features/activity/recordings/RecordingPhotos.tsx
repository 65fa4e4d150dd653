import type { RecordedMedia } from '@corvanta/shared/src/activity/Recording';
import { StyleSheet, View } from 'react-native';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { spacing } from '#/components/type/tokens';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { findMediaAddress, keepPhoto, removeMediaFile } from './mediaFiles';

interface RecordingPhotosProps {
  media: readonly RecordedMedia[];
  /** The list may have changed since it was drawn, so the change is made to the newest one. */
  onChange: (change: (media: readonly RecordedMedia[]) => readonly RecordedMedia[]) => void;
  disabled?: boolean | undefined;
}

const MOST_PHOTOS = 10;

/** The photos of a recording that isn't saved yet. They stay on the device until there is a connection. */
export function RecordingPhotos({ media, onChange, disabled = false }: RecordingPhotosProps) {
  return (
    <View style={styles.bleed}>
      <PostMediaStrip contentStyle={styles.strip}>
        {media.map((medium) => (
          <RecordedPhoto
            key={medium.fileName ?? medium.mediaAssetId}
            medium={medium}
            {...(!disabled && {
              onRemove: () => {
                onChange((now) => now.filter(({ fileName }) => fileName !== medium.fileName));
                void removeMediaFile(medium);
              },
            })}
          />
        ))}
        <AddPhotoTiles
          room={MOST_PHOTOS - media.length}
          disabled={disabled}
          onAdd={async (images) => {
            for (const image of images) {
              const kept = await keepPhoto(image);
              onChange((now) => [...now, kept]);
            }
          }}
        />
      </PostMediaStrip>
    </View>
  );
}

function RecordedPhoto({ medium, onRemove }: { medium: RecordedMedia; onRemove?: () => void }) {
  const { t } = useLocalization();
  const { value: address } = useLoaded(() => findMediaAddress(medium));
  return (
    <MediaTile
      uri={address}
      accessibilityLabel={t('Photo')}
      removeLabel={t('Remove the photo')}
      onRemove={onRemove}
    />
  );
}

/** The strip runs to the screen's edges, and begins with the page's other content. */
const styles = StyleSheet.create({
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
