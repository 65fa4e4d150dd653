import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Text } from '#/components/type/Text';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

/** From 0 to 100, three months apart. */
const REGIONS = [
  { label: 'Shoulders', before: 68, now: 74 },
  { label: 'Back', before: 70, now: 73 },
  { label: 'Chest', before: 66, now: 69 },
  { label: 'Core', before: 64, now: 65 },
  { label: 'Legs', before: 69, now: 68 },
];

const SCANS = [
  { value: 'before', label: 'In March' },
  { value: 'now', label: 'In June' },
];

/** Two scans of the same person. */
export function ScanComparison() {
  const { accent } = usePageAccent();
  const { surface } = useThemeColors();
  const [shown, setShown] = useState('now');
  return (
    <Panel>
      <SegmentedControl items={SCANS} value={shown} onChange={setShown} />
      {REGIONS.map(({ label, before, now }) => {
        const score = shown === 'now' ? now : before;
        const change = now - before;
        return (
          <View key={label} {...readAs(`${label}: ${score} of 100`)} style={styles.region}>
            <Text variant="label" style={styles.label}>
              {label}
            </Text>
            <View style={[styles.track, { backgroundColor: surface }]}>
              <View style={[styles.fill, { width: `${score}%`, backgroundColor: accent }]} />
            </View>
            <AnimatedNumber variant="numberSmall" value={score} duration={240} countUpOnMount={false} />
            <Text variant="labelSmall" color="textSecondary" align="right" style={styles.change}>
              {shown === 'now' ? (change > 0 ? `+${change}` : change) : ''}
            </Text>
          </View>
        );
      })}
    </Panel>
  );
}

const styles = StyleSheet.create({
  region: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { width: 80 },
  track: { flex: 1, height: 8, borderRadius: 4, overflow: 'hidden' },
  fill: { height: 8, borderRadius: 4 },
  change: { width: 28 },
});
