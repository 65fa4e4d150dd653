import { StyleSheet } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused, type PickedImage, type PickedMedia } from '#/platform/images/pickedImage';
import { tellCameraIsOff } from '../toast/tellCameraIsOff';
import { toast } from '../toast/toast';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { MediaActionTile } from './MediaActionTile';

interface AddPhotoTilesProps {
  /** How many more photos there may be. */
  room: number;
  disabled?: boolean | undefined;
  withVideos?: boolean | undefined;
  height?: number | undefined;
  onAdd: (media: PickedMedia[]) => unknown;
}

const toList = (photo: PickedImage | null) => (photo ? [{ ...photo, isVideo: false }] : []);

/** Two tiles at the end of a strip of photos: one for the library, one for the camera. */
export function AddPhotoTiles({
  room,
  disabled = false,
  withVideos = false,
  height,
  onAdd,
}: AddPhotoTilesProps) {
  const { t } = useLocalization();
  const isOff = disabled || room <= 0;
  const label = withVideos ? t('Add photos or videos') : t('Add photos');
  const add = async (pick: () => Promise<PickedMedia[]>) => {
    try {
      await onAdd(await pick());
    } catch (failure) {
      if (failure instanceof CameraRefused) {
        tellCameraIsOff(t);
      } else {
        toast.error(t('The photo could not be opened'));
      }
    }
  };
  return (
    <>
      <MediaActionTile
        accessibilityLabel={label}
        disabled={isOff}
        height={height}
        onPress={() => void add(() => pickImages({ limit: room, withVideos }))}
      >
        <Icon name="images-outline" size={26} color="primaryText" />
        <Text variant="labelSmall" align="center" maxFontSizeMultiplier={1.2} style={styles.label}>
          {label}
        </Text>
      </MediaActionTile>
      <MediaActionTile
        accessibilityLabel={t('Take a photo')}
        disabled={isOff}
        height={height}
        onPress={() => void add(async () => toList(await takePhoto()))}
      >
        <Icon name="camera-outline" size={26} color="primaryText" />
        <Text variant="labelSmall" align="center" maxFontSizeMultiplier={1.2} style={styles.label}>
          {t('Take a photo')}
        </Text>
      </MediaActionTile>
    </>
  );
}

// Two lines, so that the icons stand on one line whatever the words below them need.
const styles = StyleSheet.create({ label: { minHeight: 36 } });
