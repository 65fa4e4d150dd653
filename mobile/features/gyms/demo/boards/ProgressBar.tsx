import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface ProgressBarProps {
  /** From 0 to 1. */
  fraction: number;
  color: string;
  label: string;
}

export function ProgressBar({ fraction, color, label }: ProgressBarProps) {
  const { borderLight } = useThemeColors();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(fraction * 100)}
      style={[styles.track, { backgroundColor: borderLight }]}
    >
      <View
        style={[styles.bar, { width: `${Number((fraction * 100).toFixed(1))}%`, backgroundColor: color }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3 },
});
