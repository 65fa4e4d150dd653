import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import type { BarcodeModules } from './barcodeModules';
import { type LinearBarcodeFormat, encodeLinearBarcode } from './encodeLinearBarcode';

interface SvgBarcodeProps {
  value: string;
  format: LinearBarcodeFormat;
  width: number;
  height: number;
  /** Scanners want dark bars on a light ground, whatever the theme. */
  color?: string | undefined;
  backgroundColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

const QUIET_MODULES = 10;

/** A linear barcode, or nothing when the format cannot carry the value. */
export function SvgBarcode({
  value,
  format,
  width,
  height,
  color = '#000000',
  backgroundColor = '#ffffff',
  style,
}: SvgBarcodeProps) {
  const modules = useMemo(() => encodeLinearBarcode(value, format), [format, value]);
  if (!modules) return null;
  return (
    <View {...drawingOf(value)} style={[{ width, height, backgroundColor }, style]}>
      <Svg
        width={width}
        height={height}
        viewBox={`${-QUIET_MODULES} 0 ${modules.length + 2 * QUIET_MODULES} 1`}
        preserveAspectRatio="none"
      >
        <Path d={barsPath(modules)} fill={color} />
      </Svg>
    </View>
  );
}

const barsPath = (modules: BarcodeModules) =>
  [...modules.matchAll(/1+/g)]
    .map(({ 0: bar, index }) => `M${index} 0h${bar.length}v1h-${bar.length}z`)
    .join('');
