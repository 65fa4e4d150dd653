import { create } from 'qrcode';
import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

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

export function SvgQRCode({
  value,
  size,
  color = '#000000',
  backgroundColor = '#ffffff',
  accessibilityLabel = 'QR code',
  style,
}: SvgQRCodeProps) {
  const { path, count } = useMemo(() => drawModules(value), [value]);
  const side = count + 2 * QUIET_MODULES;
  return (
    <View
      role="img"
      accessibilityLabel={accessibilityLabel}
      style={[{ width: size, height: size, backgroundColor }, style]}
    >
      <Svg width={size} height={size} viewBox={`${-QUIET_MODULES} ${-QUIET_MODULES} ${side} ${side}`}>
        <Path d={path} fill={color} />
      </Svg>
    </View>
  );
}

/** One path for the whole code; neighbours in a row are one piece, so that no seams show. */
function drawModules(value: string) {
  const { data, size } = create(value, { errorCorrectionLevel: 'M' }).modules;
  let path = '';
  for (let row = 0; row < size; row++) {
    const cells = Array.from(data.slice(row * size, (row + 1) * size), (cell) => (cell ? '1' : '0')).join('');
    for (const { 0: run, index } of cells.matchAll(/1+/g)) {
      path += `M${index} ${row}h${run.length}v1h-${run.length}z`;
    }
  }
  return { path, count: size };
}
