import { wholeText } from '@corvanta/shared/src/units/numberText';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

/** How far something has come, from 0 to 1. */
export function Bar({ ratio, color, height = 5 }: { ratio: number; color: string; height?: number }) {
  const { surface } = useThemeColors();
  const round = { height, borderRadius: height / 2 };
  return (
    <View style={[styles.track, round, { backgroundColor: surface }]}>
      <View style={[round, { width: `${clamp(ratio, 0, 1) * 100}%`, backgroundColor: color }]} />
    </View>
  );
}

/** A count that can be seen: one pip for each. */
export function Pips({ value, target, color }: { value: number; target: number; color: string }) {
  const { border } = useThemeColors();
  const filled = Math.min(target, Math.floor(value));
  return (
    <View style={styles.pips}>
      {Array.from({ length: target }, (_none, place) => (
        <View
          key={place}
          style={[
            styles.pip,
            place < filled ? { backgroundColor: color } : { borderWidth: 1, borderColor: border },
          ]}
        />
      ))}
    </View>
  );
}

export const MacroDot = ({ color, grams, label }: { color: string; grams: number; label: string }) => (
  <View style={styles.macro}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text color="textSecondary" style={styles.macroText}>
      {`${wholeText(grams)}g ${label}`}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  track: { overflow: 'hidden' },
  pips: { flexDirection: 'row', gap: 5 },
  pip: { flex: 1, maxWidth: 22, height: 14, borderRadius: 5 },
  macro: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  macroText: { fontSize: 11.5 },
});
