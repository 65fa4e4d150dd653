import type {
  CompletedSetRow,
  CompletedSingleExercise,
} from '@corvanta/shared/src/training/workout-summary/completedSingleExercise';
import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import { getSetTypeColor } from '@corvanta/shared/src/training/workout/sets/setTypeBadge';
import { specialSetName } from '@corvanta/shared/src/training/workout/sets/specialSetNames';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useLocalization } from '#/lib/localization/useLocalization';

const PICTURE = 56;

/** A workout of one exercise: its most telling number, and its sets. */
export function SingleExercise({ view }: { view: CompletedSingleExercise }) {
  const { t } = useLocalization();
  const { workoutData, highlight, rows, showRows } = view;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <EntryPicture lookup={getExerciseThumbLookup(workoutData)} size={PICTURE} />
        <View style={styles.grow}>
          <Text variant="numberLarge" adjustsFontSizeToFit numberOfLines={1}>
            {highlight.value}
          </Text>
          <Text variant="bodySmall" color="textSecondary">
            {highlight.label ? t(highlight.label) : getExerciseDisplayName(workoutData, t)}
          </Text>
        </View>
      </View>
      {showRows && (
        <View>
          {rows.map((row, index) => (
            <SetRow key={row.key} row={row} place={index + 1} />
          ))}
        </View>
      )}
    </Card>
  );
}

function SetRow({ row, place }: { row: CompletedSetRow; place: number }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const typeLabel = specialSetName(row.setType);
  return (
    <View style={[styles.row, place > 1 && { borderTopWidth: 1, borderTopColor: colors.borderLight }]}>
      <Text color={typeLabel ? getSetTypeColor(row.setType, colors) : 'textSecondary'} style={styles.grow}>
        {typeLabel ? t(typeLabel) : t('Set {number}', { number: row.setNumber ?? place })}
      </Text>
      <Text variant={row.isBest ? 'label' : 'body'} numberOfLines={1}>
        {row.text}
      </Text>
      {row.isBest && (
        <Text variant="tabLabel" color="primaryText" style={styles.best}>
          {t('Best')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  best: { textTransform: 'uppercase' },
});
