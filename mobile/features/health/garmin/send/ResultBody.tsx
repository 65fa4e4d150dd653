import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { GarminJobOutcome } from './GarminJob';
import { exerciseMatchRows, MATCH_CAPTIONS } from './exerciseMatchRows';
import { describeGarminOutcome } from './garminOutcomes';

/** What came of a send, and how the watch shows each exercise. */
export function ResultBody({ outcome }: { outcome: GarminJobOutcome }) {
  const { t } = useLocalization();
  const isWhole = outcome.results.length > 0 && !outcome.partial;
  const rows = exerciseMatchRows(outcome.results);
  return (
    <>
      <LiveRegion style={styles.line}>
        <Icon
          name={isWhole ? 'checkmark-circle' : 'alert-circle-outline'}
          color={isWhole ? 'success' : 'warning'}
        />
        <Text variant="bodyLarge" style={styles.fill}>
          {t(describeGarminOutcome(outcome))}
        </Text>
      </LiveRegion>
      {rows.length > 0 && (
        <View style={styles.rows}>
          <Text variant="label" color="textSecondary">
            {t('On your watch')}
          </Text>
          {rows.map(({ exercise, shownAs, tone }) => {
            const caption = MATCH_CAPTIONS[tone];
            return (
              <View key={exercise} style={styles.line}>
                <View style={styles.fill}>
                  <Text>{exercise}</Text>
                  {shownAs && shownAs.toLowerCase() !== exercise.toLowerCase() && (
                    <Text variant="bodySmall" color="textSecondary">
                      {shownAs}
                    </Text>
                  )}
                </View>
                {caption && (
                  <Text variant="bodySmall" color={tone === 'none' ? 'warning' : 'textSecondary'}>
                    {t(caption)}
                  </Text>
                )}
              </View>
            );
          })}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rows: { gap: spacing.md },
  fill: { flex: 1 },
});
