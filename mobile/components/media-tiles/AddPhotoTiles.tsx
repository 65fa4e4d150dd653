import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused, type PickedImage } from '#/platform/images/pickedImage';
import { toast } from '../toast/toast';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { MediaActionTile } from './MediaActionTile';

interface AddPhotoTilesProps {
  /** How many more photos there may be. */
  room: number;
  disabled?: boolean | undefined;
  onAdd: (images: PickedImage[]) => unknown;
}

/** Two tiles at the end of a strip of photos: one for the library, one for the camera. */
export function AddPhotoTiles({ room, disabled = false, onAdd }: AddPhotoTilesProps) {
  const { t } = useLocalization();
  const isOff = disabled || room <= 0;
  const add = async (pick: () => Promise<PickedImage[]>) => {
    try {
      await onAdd(await pick());
    } catch (failure) {
      if (failure instanceof CameraRefused) {
        toast.info(t('The camera is off for this app'), t('You can allow it in the settings of your phone.'));
      } else {
        toast.error(t('The photo could not be opened'));
      }
    }
  };
  return (
    <>
      <MediaActionTile
        accessibilityLabel={t('Add photos')}
        disabled={isOff}
        onPress={() => void add(() => pickImages({ limit: room }))}
      >
        <Icon name="images-outline" size={26} color="primaryText" />
        <Text variant="labelSmall" align="center">
          {t('Add photos')}
        </Text>
      </MediaActionTile>
      <MediaActionTile
        accessibilityLabel={t('Take a photo')}
        disabled={isOff}
        onPress={() => void add(async () => [await takePhoto()].filter((photo) => photo !== null))}
      >
        <Icon name="camera-outline" size={26} color="primaryText" />
        <Text variant="labelSmall" align="center">
          {t('Take a photo')}
        </Text>
      </MediaActionTile>
    </>
  );
}
