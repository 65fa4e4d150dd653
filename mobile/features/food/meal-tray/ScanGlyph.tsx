import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { Image } from '#/components/image/Image';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import type { PhotoScan } from './photoScans';
import { findPhoto } from './tray/keptPhotos';

/** The size at which the system's small spinner fits. */
const SPINNER_FITS = 34;

/** A photo that is being read into foods, or could not be. */
export function ScanGlyph({ scan, size }: { scan: PhotoScan; size: number }) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const hasFailed = scan.status === 'failed';
  const { value: photo } = useLoaded(() => findPhoto(scan, 0));
  return (
    <View
      {...drawingOf(t(hasFailed ? 'Photo scan failed' : 'Reading photo'))}
      style={[styles.frame, { width: size, height: size, borderRadius: Math.min(radii.md, size / 3) }]}
    >
      {photo && <Image source={photo} contentFit="cover" style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.veil]}>
        {hasFailed ? (
          <Icon name="alert" size={Math.round(size * 0.55)} color="#FFFFFF" />
        ) : (
          <ActivityIndicator
            size="small"
            color="#FFFFFF"
            style={{ transform: [{ scale: Math.min(1, size / SPINNER_FITS) }] }}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  veil: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorWithOpacity('#000000', 0.38),
  },
});
