import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { drawQrModules } from './drawQrModules';

interface SvgQRCodeProps {
  value: string;
  size: number;
  /** Scanners want dark squares on a light ground, whatever the theme. */
  color?: string | undefined;
  backgroundColor?: string | undefined;
  accessibilityLabel?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

const QUIET_MODULES = 4;

/** A QR code, or nothing when it cannot carry the value. */
export function SvgQRCode({
  value,
  size,
  color = '#000000',
  backgroundColor = '#ffffff',
  accessibilityLabel = 'QR code',
  style,
}: SvgQRCodeProps) {
  const code = useMemo(() => drawQrModules(value), [value]);
  if (!code) return null;
  const side = code.count + 2 * QUIET_MODULES;
  return (
    <View {...drawingOf(accessibilityLabel)} style={[{ width: size, height: size, backgroundColor }, style]}>
      <Svg width={size} height={size} viewBox={`${-QUIET_MODULES} ${-QUIET_MODULES} ${side} ${side}`}>
        <Path d={code.path} fill={color} />
      </Svg>
    </View>
  );
}
