import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useCameraPermission } from '#/components/code-scanner/useCameraPermission';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type CameraHandle, CameraPreview } from '#/platform/camera/CameraPreview';
import { pickImages } from '#/platform/images/images';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { readPhotos } from '../meal-tray/readPhotos';

const MOST_PHOTOS = 3;
const QUALITY = 0.82;
const WHITE = '#FFFFFF';

/** Photographs a plate. The photos are read while the person goes on. */
export function PhotoScanScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { permission, ask } = useCameraPermission();
  const [hasCamera, setHasCamera] = useState(true);
  const [photos, setPhotos] = useState<readonly PickedImage[]>([]);
  const [hint, setHint] = useState('');
  const camera = useRef<CameraHandle>(null);
  const { guard } = useSubmitGuard();
  const isLive = permission === 'granted' && hasCamera;
  const isFull = photos.length >= MOST_PHOTOS;

  const add = (more: readonly PickedImage[]) => setPhotos((now) => [...now, ...more].slice(0, MOST_PHOTOS));
  const take = () =>
    guard(async () => {
      try {
        const photo = await camera.current?.takePhoto(QUALITY);
        if (!photo) return;
        add([photo]);
        haptics.success();
      } catch {
        toast.error(t('No photo was taken'), t('Please try again.'));
      }
    });
  const choose = async () => add(await pickImages({ limit: MOST_PHOTOS - photos.length }));
  const scan = () => {
    void readPhotos(photos, hint);
    navigation.goBack();
  };

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Photo of your meal')} />
      <View style={styles.view}>
        {isLive ? (
          <CameraPreview ref={camera} onFailed={() => setHasCamera(false)} />
        ) : (
          <View style={styles.middle}>
            <Icon name="camera-outline" size={40} color={WHITE} />
            <Text variant="bodyLarge" color={WHITE} align="center">
              {hasCamera
                ? t('Photograph your plate, and its foods are read.')
                : t('There is no camera here.')}
            </Text>
            {permission === 'undetermined' && <Button title={t('Allow camera')} onPress={ask} />}
          </View>
        )}
      </View>
      <KeyboardStickyFooter style={{ backgroundColor: background }}>
        <View style={styles.panel}>
          {photos.length > 0 && (
            <>
              <ScrollView
                horizontal
                contentContainerStyle={styles.photos}
                keyboardShouldPersistTaps="handled"
              >
                {photos.map((photo, place) => (
                  <PressableOpacity
                    key={photo.uri}
                    accessibilityLabel={t('Remove photo {number}', { number: place + 1 })}
                    onPress={() => setPhotos(photos.filter((one) => one !== photo))}
                  >
                    <Image source={photo.uri} contentFit="cover" style={styles.photo} />
                  </PressableOpacity>
                ))}
              </ScrollView>
              <FormInput
                value={hint}
                onChangeText={setHint}
                placeholder={t('Anything that can’t be seen? “Fried in butter”')}
                accessibilityLabel={t('What can’t be seen')}
                maxLength={200}
              />
            </>
          )}
          <View style={styles.actions}>
            <Button
              variant="secondary"
              icon="images-outline"
              title={t('Choose')}
              flex={1}
              disabled={isFull}
              onPress={choose}
            />
            {isLive && (
              <Button
                variant={photos.length > 0 ? 'secondary' : 'primary'}
                icon="camera"
                title={t('Take')}
                flex={1}
                disabled={isFull}
                onPress={take}
              />
            )}
            {photos.length > 0 && <Button icon="sparkles" title={t('Read')} flex={1} onPress={scan} />}
          </View>
        </View>
      </KeyboardStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  view: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
  panel: { ...pageColumn, paddingVertical: spacing.md, gap: spacing.md },
  photos: { gap: spacing.sm },
  photo: { width: 72, height: 72, borderRadius: 12 },
  actions: { flexDirection: 'row', gap: spacing.sm },
});
