import { MUSCLE_BUCKETS, type MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useMuscleUsageStats } from '#/hooks/records/useMuscleUsageStats';
import { useLocalization } from '#/lib/localization/useLocalization';

interface BucketGridProps {
  selected: readonly MuscleBucket[];
  onToggle: (bucket: MuscleBucket) => void;
}

/** The parts of the body, with what they have done this week. */
export function BucketGrid({ selected, onToggle }: BucketGridProps) {
  const { t } = useLocalization();
  const { stats } = useMuscleUsageStats();
  return (
    <View style={styles.grid}>
      {MUSCLE_BUCKETS.map(({ key, label }) => {
        const sets = stats['7d'][key];
        return (
          <ChoiceFrame
            key={key}
            role="checkbox"
            accessibilityLabel={t('{muscle}: {sets} sets in the last 7 days', { muscle: label, sets })}
            selected={selected.includes(key)}
            onPress={() => onToggle(key)}
            style={styles.cell}
          >
            <Text variant="label">{t(label)}</Text>
            <Text variant="caption" color={sets === 0 ? 'success' : 'textSecondary'}>
              {sets === 0 ? t('Fresh') : t('{n} sets · 7d', { n: sets })}
            </Text>
          </ChoiceFrame>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: { flexBasis: '30%', flexGrow: 1, minHeight: 64, padding: spacing.md },
});
