import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { NextTimeItem } from '@corvanta/shared/src/training/progression/nextSession';
import { formatGuideSet, formatLoad } from '@corvanta/shared/src/training/progression/lastSession';
import { formatProgressionReason } from '@corvanta/shared/src/training/progression/progressionTexts';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { reasonIcon } from '#/features/training/progression/reasonIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** What the next workout asks for, and why. */
export function NextTime({ items }: { items: readonly NextTimeItem[] }) {
  const { t } = useLocalization();
  const unit = useAuth().measurementSystem === 'imperial' ? 'lb' : 'kg';
  return (
    <Card style={styles.card}>
      {items.map((item) => {
        const reason = formatProgressionReason(item.result, unit);
        const set = { weightKg: item.weightKg, reps: item.reps ?? 0 };
        // Where no weight was logged there is nothing to add to.
        const isMore = item.deltaKg !== null && item.deltaKg > 0 && item.deltaKg !== item.weightKg;
        return (
          <View key={item.exerciseCode} style={styles.row}>
            <Icon name={reasonIcon(item.result)} size={22} color={isMore ? 'success' : 'textTertiary'} />
            <View style={styles.texts}>
              <Text variant="label" numberOfLines={2}>
                {nameExercise(item, t)}
              </Text>
              {reason && (
                <Text variant="bodySmall" color="textSecondary">
                  {t(reason)}
                </Text>
              )}
            </View>
            <View style={styles.target}>
              <Text variant="numberSmall">{formatGuideSet(set, unit)}</Text>
              {isMore && (
                <Text variant="labelSmall" color="success">
                  {`+${formatLoad(item.deltaKg ?? 0, unit)} ${unit}`}
                </Text>
              )}
            </View>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  target: { alignItems: 'flex-end' },
});
