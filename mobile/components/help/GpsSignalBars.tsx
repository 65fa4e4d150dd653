import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface GpsSignalBarsProps {
  /** How many of the four bars are lit. */
  level: number;
  color: string;
  mutedColor?: string | undefined;
  width?: number | undefined;
  height?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

const BAR_SHARES = [0.34, 0.54, 0.74, 0.94];

export const GpsSignalBars = memo(function GpsSignalBars({
  level,
  color,
  mutedColor = 'rgba(255,255,255,0.28)',
  width = 26,
  height = 20,
  style,
}: GpsSignalBarsProps) {
  const barWidth = Math.max(3, Math.round(width / 8));
  const gap = Math.max(2, Math.round(width / 12));
  return (
    <View aria-hidden style={[styles.bars, { width, height, gap }, style]}>
      {BAR_SHARES.map((share, index) => (
        <View
          key={share}
          style={{
            width: barWidth,
            height: Math.max(4, Math.round(height * share)),
            borderRadius: barWidth,
            backgroundColor: index < level ? color : mutedColor,
          }}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', pointerEvents: 'none' },
});
