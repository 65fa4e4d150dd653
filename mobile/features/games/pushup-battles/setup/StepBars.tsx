import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import type { SetupProgress } from './setupProgress';

const COLORS = { pending: 'rgba(255, 255, 255, 0.22)', active: '#FFFFFF', done: '#F5B400', set: '#3DDC84' };

/** How far the set-up is: placed, followed, and tried. */
export function StepBars({ progress, running }: { progress: SetupProgress; running: boolean }) {
  const colorOf = (step: 'place' | 'lock' | 'rep') => {
    if (!running) return COLORS.pending;
    return progress.allSet ? COLORS.set : COLORS[progress[step]];
  };
  return (
    <View aria-hidden style={styles.row}>
      {(['place', 'lock', 'rep'] as const).map((step) => (
        <View key={step} style={[styles.bar, { backgroundColor: colorOf(step) }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, alignSelf: 'stretch' },
  bar: { flex: 1, height: 5, borderRadius: 3 },
});
