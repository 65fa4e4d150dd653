import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CameraPreview } from '#/platform/camera/CameraPreview';
import type { CodeType, ReadCode } from '#/platform/camera/code';
import { Button } from '../kit/Button';
import { PressableOpacity } from '../press/PressableOpacity';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { useCameraPermission } from './useCameraPermission';

export interface CodeScannerViewProps {
  onScan: (code: ReadCode) => void;
  barcodeTypes: CodeType[];
  accent: string;
  /** What to do, under the frame. */
  hint: string;
  /** Why the camera is needed, for those who haven't allowed it. */
  permissionText: string;
}

const WHITE = '#FFFFFF';
const FRAME = { width: 272, height: 168 };
const CORNERS = [
  { top: -2, left: -2, borderTopWidth: 4, borderLeftWidth: 4, borderTopLeftRadius: 20 },
  { top: -2, right: -2, borderTopWidth: 4, borderRightWidth: 4, borderTopRightRadius: 20 },
  { bottom: -2, left: -2, borderBottomWidth: 4, borderLeftWidth: 4, borderBottomLeftRadius: 20 },
  { bottom: -2, right: -2, borderBottomWidth: 4, borderRightWidth: 4, borderBottomRightRadius: 20 },
];

/** Reads codes with the camera, over all the room there is. */
export function CodeScannerView({
  onScan,
  barcodeTypes,
  accent,
  hint,
  permissionText,
}: CodeScannerViewProps) {
  const { t } = useLocalization();
  const { permission, allow } = useCameraPermission();
  const [isTorchOn, setTorchOn] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  if (permission !== 'granted' || hasFailed) {
    return (
      <View style={[styles.fill, styles.middle]}>
        {permission !== null && (
          <>
            <Text variant="bodyLarge" color={WHITE} align="center">
              {hasFailed ? t('The camera can’t be used now.') : permissionText}
            </Text>
            {allow && <Button title={t('Allow camera')} onPress={allow} />}
            {permission === 'denied' && (
              <Text color={WHITE} align="center" style={styles.quiet}>
                {t('You can allow it in the settings of your device.')}
              </Text>
            )}
          </>
        )}
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <CameraPreview
        isTorchOn={isTorchOn}
        codeTypes={barcodeTypes}
        onCode={onScan}
        onFailed={() => setFailed(true)}
      />
      <View style={styles.middle} pointerEvents="none">
        <View style={[styles.frame, FRAME]}>
          {CORNERS.map((corner, place) => (
            <View key={place} style={[styles.corner, corner, { borderColor: accent }]} />
          ))}
        </View>
        <Text variant="label" color={WHITE} align="center">
          {hint}
        </Text>
      </View>
      <PressableOpacity
        accessibilityRole="switch"
        accessibilityLabel={t('Torch')}
        accessibilityState={{ checked: isTorchOn }}
        haptic="light"
        onPress={() => setTorchOn(!isTorchOn)}
        style={styles.torch}
      >
        <Icon name={isTorchOn ? 'flash' : 'flash-outline'} size={20} color={WHITE} />
      </PressableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.lg,
    padding: spacing.xl,
  },
  quiet: { opacity: 0.7 },
  frame: { borderWidth: 1, borderRadius: 18, borderColor: 'rgba(255,255,255,0.34)' },
  corner: { position: 'absolute', width: 34, height: 34 },
  torch: {
    position: 'absolute',
    top: spacing.lg,
    right: spacing.lg,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
