import {
  formatIntervalSummary,
  INTERVAL_SEGMENT_COLORS,
  type IntervalBlueprint,
} from '@corvanta/shared/src/training/intervals/blueprint';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

/** A timed session at a glance: each part as long as it takes, and what it comes to. */
export function IntervalBlueprintBar({ blueprint }: { blueprint: IntervalBlueprint }) {
  const { t } = useLocalization();
  return (
    <View style={styles.block}>
      <View aria-hidden style={styles.bar}>
        {blueprint.segments.map(({ kind, seconds }, index) => (
          <View
            key={index}
            style={[styles.part, { flexGrow: seconds, backgroundColor: INTERVAL_SEGMENT_COLORS[kind] }]}
          />
        ))}
      </View>
      <Text variant="label" color="textSecondary">
        {t(formatIntervalSummary(blueprint))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  bar: { flexDirection: 'row', gap: 2, height: 10, borderRadius: 5, overflow: 'hidden' },
  part: { flexBasis: 0 },
});
