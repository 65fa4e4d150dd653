import { useLocalization } from '#/lib/localization/useLocalization';
import { useId, useState } from 'react';
import { StyleSheet, View, type ViewProps, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle, Defs, Pattern, Rect } from 'react-native-svg';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import type { ThemeBackgroundTexture } from '../theme/themeTypes';
import { useMobileTheme } from '../theme/useMobileTheme';
import { ChurnLayer } from './ChurnLayer';
import { DimensionStamp } from './DimensionStamp';
import { PortalSwirl } from './PortalSwirl';

const ABOVE_TAB_BAR = 118;

/** Backgrounds with a stamp are numbered, so that a newly opened screen shows the next code. */
let lastStampNumber = 0;

/** A screen's backdrop: the theme's background colour, and what the theme paints on it. */
export function ThemedBackground({ style, children, ...props }: ViewProps) {
  const { t } = useLocalization();
  const { colors, backgroundTexture: texture, themeChrome } = useMobileTheme();
  const { bottom } = useSafeAreaInsets();
  const reducedMotion = useReducedMotion();
  const stamp = themeChrome?.dimensionStamp;
  const [stampNumber, setStampNumber] = useState<number | null>(null);
  if (stamp && stampNumber === null) setStampNumber(lastStampNumber++);

  const swirl = texture?.variant === 'portal' ? texture.swirl : undefined;
  const isChurning = swirl !== undefined && !reducedMotion && !isLowEndDevice();
  const code = stamp?.codes[(stampNumber ?? 0) % stamp.codes.length];
  return (
    <View {...props} style={[styles.root, { backgroundColor: colors.background }, style]}>
      {texture && (
        <View aria-hidden style={[StyleSheet.absoluteFill, styles.decoration]}>
          <Texture texture={texture} isChurning={isChurning} />
          {isChurning && themeChrome && <ChurnLayer swirl={swirl} instability={themeChrome.instability} />}
        </View>
      )}
      {stamp && code && (
        <DimensionStamp
          label={code === 'ELSEWHERE' ? code : t('DIMENSION {code}', { code })}
          stamp={stamp}
          animate={isChurning}
          bottom={bottom + ABOVE_TAB_BAR}
        />
      )}
      {children}
    </View>
  );
}

interface TextureProps {
  texture: ThemeBackgroundTexture;
  isChurning: boolean;
}

/** One tile, repeated: a shape for each dot would be thousands. */
function Texture({ texture, isChurning }: TextureProps) {
  const { width, height } = useWindowDimensions();
  const id = useId();
  const { variant, spacing, radius, dotColor, dotOpacity, swirl } = texture;
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <Pattern id={id} patternUnits="userSpaceOnUse" width={spacing} height={spacing}>
          <Circle cx={spacing / 2} cy={spacing / 2} r={radius} fill={dotColor} fillOpacity={dotOpacity} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
      {variant === 'portal' && swirl && (
        <PortalSwirl swirl={swirl} width={width} height={height} isChurning={isChurning} />
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  decoration: { overflow: 'hidden', pointerEvents: 'none' },
});
