/*
 * Shows the media of an unsaved recording as a strip of tiles, with tiles for adding more. The
 * list belongs to the caller: adding and removing go through onChange as functions over the newest
 * list. The files behind it are copied, found and removed by mediaFiles, so a picked file is first
 * copied to the device and only then listed.
 */
import type { RecordedMedia } from '@corvanta/shared/src/activity/Recording';
import { StyleSheet, View } from 'react-native';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FileTooLarge } from '#/lib/media/createMediaAssetFixedMobile';
import { findMediaAddress, keepPicked, removeMediaFile } from './mediaFiles';

interface RecordingPhotosProps {
  media: readonly RecordedMedia[];
  /** The list may have changed since it was drawn, so the change is made to the newest one. */
  onChange: (change: (media: readonly RecordedMedia[]) => readonly RecordedMedia[]) => void;
  disabled?: boolean | undefined;
}

/**
 * Counts photos and videos together: with 7 in the list, AddPhotoTiles is given room for 3.
 */
const MOST_MEDIA = 10;

/** The photos and videos of a recording that isn't saved yet. They stay on the device until there is a connection. */
export function RecordingPhotos({ media, onChange, disabled = false }: RecordingPhotosProps) {
  return (
    <View style={styles.bleed}>
      <PostMediaStrip contentStyle={styles.strip}>
        {media.map((medium) => (
          <RecordedTile
            key={medium.fileName ?? medium.mediaAssetId}
            medium={medium}
            {...(!disabled && {
              // While disabled, the tile gets no handler at all instead of one that does nothing.
              onRemove: () => {
                onChange((now) => now.filter(({ fileName }) => fileName !== medium.fileName));
                // Runs on its own after the entry has left the list. A medium without a file name
                // has no file here, and nothing happens.
                void removeMediaFile(medium);
              },
            })}
          />
        ))}
        <AddPhotoTiles
          room={MOST_MEDIA - media.length}
          withVideos
          disabled={disabled}
          onAdd={async (picked) => {
            // One after another, so the list keeps the picked order, and what was copied before a
            // failure stays in it.
            for (const medium of picked) {
              try {
                const kept = await keepPicked(medium);
                onChange((now) => [...now, kept]);
              } catch (failure) {
                // A file that is too large costs only itself: the person is told and the loop goes
                // on. Any other failure ends the loop and leaves the rest uncopied.
                if (!(failure instanceof FileTooLarge)) throw failure;
                toast.info(failure.message);
              }
            }
          }}
        />
      </PostMediaStrip>
    </View>
  );
}

function RecordedTile({ medium, onRemove }: { medium: RecordedMedia; onRemove?: () => void }) {
  const { t } = useLocalization();
  // A medium's own uri comes first, then the device's folder by file name. The address is null
  // when that file is gone.
  const { value: address } = useLoaded(() => findMediaAddress(medium));
  const isVideo = medium.mediaType === 'VIDEO';
  return (
    <MediaTile
      uri={address}
      isVideo={isVideo}
      accessibilityLabel={isVideo ? t('Video') : t('Photo')}
      removeLabel={isVideo ? t('Remove the video') : t('Remove the photo')}
      onRemove={onRemove}
    />
  );
}

/** The strip runs to the screen's edges, and begins with the page's other content. */
const styles = StyleSheet.create({
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
