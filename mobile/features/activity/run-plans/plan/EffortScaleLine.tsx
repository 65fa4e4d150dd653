import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';

interface EffortScaleLineProps {
  /** On a scale of 1 to 10. */
  min: number;
  max: number;
  color: string;
}

const SCALE = Array.from({ length: 10 }, (_none, index) => index + 1);

/** Where an effort lies between resting and all one has. */
export function EffortScaleLine({ min, max, color }: EffortScaleLineProps) {
  const { border } = useThemeColors();
  return (
    <View aria-hidden style={styles.line}>
      {SCALE.map((effort) => (
        <View
          key={effort}
          style={[styles.part, { backgroundColor: effort >= min && effort <= max ? color : border }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', gap: spacing.xs / 2, maxWidth: 160 },
  part: { flex: 1, height: 4, borderRadius: 2 },
});
