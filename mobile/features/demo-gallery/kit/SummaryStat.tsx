import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';

interface SummaryStatProps {
  value: number;
  label: string;
  /** How long it counts from one value to the next, in milliseconds. */
  duration?: number;
  /** False shows the first value at once. */
  countUpOnMount?: boolean;
}

/** One figure of a row that shares its width equally. */
export const SummaryStat = ({ value, label, duration = 380, countUpOnMount }: SummaryStatProps) => (
  <View {...readAs(`${value} ${label}`)} style={styles.stat}>
    <AnimatedNumber variant="number" value={value} duration={duration} countUpOnMount={countUpOnMount} />
    <Text variant="caption" align="center" color="textTertiary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ stat: { flex: 1, alignItems: 'center', gap: 2 } });
