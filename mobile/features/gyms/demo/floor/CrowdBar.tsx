import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface CrowdBarProps {
  /** From 0 to 1. */
  fraction: number;
  color: string;
  trackColor?: string;
}

export function CrowdBar({ fraction, color, trackColor }: CrowdBarProps) {
  const { borderLight } = useThemeColors();
  return (
    <View style={[styles.track, { backgroundColor: trackColor ?? borderLight }]}>
      <View style={[styles.bar, { width: `${Math.round(fraction * 100)}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  bar: { height: 8, borderRadius: 4 },
});
