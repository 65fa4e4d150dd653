import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface RingProps {
  size: number;
  /** From 0 to 1, clockwise from the top. */
  progress: number;
  children?: ReactNode;
}

export function Ring({ size, progress, children }: RingProps) {
  const { border, text } = useThemeColors();
  const strokeWidth = Math.max(10, Math.round(size * 0.06));
  const radius = size / 2 - strokeWidth;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={border} />
          {progress > 0 && (
            <Circle
              {...circle}
              stroke={text}
              strokeLinecap="round"
              strokeDasharray={[length * Math.min(1, progress), length]}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
