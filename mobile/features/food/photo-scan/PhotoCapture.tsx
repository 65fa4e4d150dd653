import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useCameraPermission } from '#/components/code-scanner/useCameraPermission';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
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
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { NutritionPhotoStrip } from './NutritionPhotoStrip';

interface PhotoCaptureProps {
  /** What to photograph. */
  invitation: string;
  /** What can be said about the photos. */
  hintLabel: string;
  hintPlaceholder: string;
  readLabel: string;
  isReading?: boolean | undefined;
  /** Why the photos could not be read. */
  error?: string | null | undefined;
  onRead: (photos: readonly PickedImage[], hint: string) => unknown;
}

const MOST_PHOTOS = 3;
const QUALITY = 0.82;
const WHITE = '#FFFFFF';

/** Takes or picks up to three photos, to be read together. */
export function PhotoCapture({
  invitation,
  hintLabel,
  hintPlaceholder,
  readLabel,
  isReading = false,
  error,
  onRead,
}: PhotoCaptureProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { permission, allow } = useCameraPermission();
  const [hasCamera, setHasCamera] = useState(true);
  const [photos, setPhotos] = useState<readonly PickedImage[]>([]);
  const [hint, setHint] = useState('');
  const camera = useRef<CameraHandle>(null);
  const { guard } = useSubmitGuard();
  const light = useSharedValue(0);
  const flash = useAnimatedStyle(() => ({ opacity: light.get() }));
  const isRefused = permission === 'denied';
  const isLive = permission === 'granted' && hasCamera;
  const isFull = photos.length >= MOST_PHOTOS || isReading;

  const add = (more: readonly PickedImage[]) => setPhotos((now) => [...now, ...more].slice(0, MOST_PHOTOS));
  const take = () =>
    guard(async () => {
      try {
        const photo = await camera.current?.takePhoto(QUALITY);
        if (!photo) return;
        light.set(withSequence(withTiming(0.7, { duration: 40 }), withTiming(0, { duration: 260 })));
        add([photo]);
        haptics.success();
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('No photo was taken'), t('Please try again.'));
      }
    });
  const choose = async () => add(await pickImages({ limit: MOST_PHOTOS - photos.length }));

  return (
    <>
      <View style={styles.view}>
        {isLive ? (
          <>
            <CameraPreview ref={camera} onFailed={() => setHasCamera(false)} />
            <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.flash, flash]} />
          </>
        ) : (
          <View style={styles.middle}>
            <Icon name="camera-outline" size={40} color={WHITE} />
            <Text variant="bodyLarge" color={WHITE} align="center">
              {isRefused
                ? t('The camera isn’t allowed here. Photos that you have can be read, too.')
                : hasCamera
                  ? invitation
                  : t('There is no camera here.')}
            </Text>
            {allow && <Button title={t('Allow camera')} onPress={allow} />}
            {isRefused && (
              <Text color={WHITE} align="center" style={styles.quiet}>
                {t('You can allow it in the settings of your device.')}
              </Text>
            )}
          </View>
        )}
      </View>
      <KeyboardStickyFooter style={{ backgroundColor: background }}>
        <View style={styles.panel}>
          {photos.length > 0 && (
            <>
              <NutritionPhotoStrip
                photos={photos}
                onRemove={isReading ? undefined : (photo) => setPhotos(photos.filter((one) => one !== photo))}
              />
              <FormInput
                value={hint}
                onChangeText={setHint}
                placeholder={hintPlaceholder}
                accessibilityLabel={hintLabel}
                maxLength={200}
                error={error}
              />
            </>
          )}
          <View style={styles.actions}>
            <Button
              variant={isLive || allow || photos.length > 0 ? 'secondary' : 'primary'}
              icon="images-outline"
              title={isLive || photos.length > 0 ? t('Choose') : t('Choose photos')}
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
            {photos.length > 0 && (
              <Button
                icon="sparkles"
                title={readLabel}
                flex={1}
                loading={isReading}
                onPress={() => onRead(photos, hint)}
              />
            )}
          </View>
        </View>
      </KeyboardStickyFooter>
    </>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
  quiet: { opacity: 0.7 },
  flash: { backgroundColor: WHITE },
  panel: { ...pageColumn, paddingVertical: spacing.md, gap: spacing.md },
  actions: { flexDirection: 'row', gap: spacing.sm },
});
