import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { tellCameraIsOff } from '#/components/toast/tellCameraIsOff';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused, type PickedImage } from '#/platform/images/pickedImage';

/** Asks for a photo of an exercise, from the camera or from the person's own. */
export function PhotoSearchButton({ onPhoto }: { onPhoto: (photo: PickedImage) => unknown }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [isOpen, setOpen] = useState(false);

  const ask = async (source: () => Promise<PickedImage | null | undefined>) => {
    try {
      // Browsers open a file dialog only right after a press, so this comes before the sheet is gone.
      const photo = await source();
      setOpen(false);
      if (photo) onPhoto(photo);
    } catch (failure) {
      setOpen(false);
      if (failure instanceof CameraRefused) {
        tellCameraIsOff(t);
      } else {
        toast.error(t('The photo could not be opened'));
      }
    }
  };
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Search by photo')}
        hitSlop={4}
        onPress={() => setOpen(true)}
        style={[styles.button, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
      >
        <Icon name="camera-outline" size={22} />
      </IconHitboxButton>
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} title={t('Search by photo')}>
        <View style={styles.choices}>
          <ListItem icon="camera-outline" title={t('Take a photo')} onPress={() => ask(takePhoto)} />
          <ListItem
            icon="images-outline"
            title={t('Choose a photo')}
            onPress={() => ask(async () => (await pickImages())[0])}
          />
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 52, height: 52 },
  choices: { paddingBottom: spacing.md },
});
