import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';
import { BLURS_BACKGROUND } from '#/platform/blur/blursBackground';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { LiveGlassContext } from './glassContexts';
import type { GlassPalette } from './useGlassPalette';

interface GlassBackdropProps {
  palette: GlassPalette;
  borderRadius?: number | undefined;
}

const BLUR = 54;
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

/** The frosted layer under a floating control. Its parent draws the fill, the border and the shadow. */
export function GlassBackdrop({ palette, borderRadius = 0 }: GlassBackdropProps) {
  const isLive = use(LiveGlassContext);
  const [isBlurOff] = usePerfDebugFlag('disableGlassBlur');
  const isFlat = !BLURS_BACKGROUND || !isLive || isBlurOff || isLowEndDevice();
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.clip, { borderRadius }]}>
      {isFlat ? (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: palette.blurFallbackColor }]} />
      ) : (
        // Browsers do not clip a blur to its parent's corners.
        <BlurView
          intensity={BLUR}
          tint={palette.blurTint}
          style={[StyleSheet.absoluteFill, { borderRadius }]}
        />
      )}
      <LinearGradient
        colors={palette.overlayColors}
        start={TOP_LEFT}
        end={BOTTOM_RIGHT}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden', pointerEvents: 'none' } });
