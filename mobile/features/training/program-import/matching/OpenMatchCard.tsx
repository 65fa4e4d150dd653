import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { MatchRow } from '@corvanta/shared/src/training/program-import/matchRows';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { chooseExercise } from '../programImport';

interface OpenMatchCardProps {
  row: MatchRow;
  onChooseOther: () => void;
}

/** A name that may mean several exercises, with the likeliest. */
export function OpenMatchCard({ row, onChooseOther }: OpenMatchCardProps) {
  const { t } = useLocalization();
  const { match, place, sourceName } = row;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <EntryPicture lookup={match ?? {}} size={56} />
        <View style={styles.texts}>
          <Text variant="label">{sourceName}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {place
              ? t('{day}, exercise {number}: {exercise} stands there twice', {
                  day: place.workoutTitle || t('Day {number}', { number: place.dayNumber ?? 1 }),
                  number: place.exerciseOrder,
                  exercise: match ? nameExercise(match, t) : sourceName,
                })
              : match
                ? t('Perhaps {exercise}?', { exercise: nameExercise(match, t) })
                : t('We don’t know this one')}
          </Text>
        </View>
      </View>
      <View style={styles.row}>
        {match && !place && (
          <Button
            flex={1}
            variant="secondary"
            icon="checkmark"
            title={t('Yes')}
            accessibilityLabel={t('Yes, {name} is {exercise}', {
              name: sourceName,
              exercise: nameExercise(match, t),
            })}
            onPress={() => chooseExercise(row.itemIds, match)}
          />
        )}
        <Button
          flex={1}
          variant="secondary"
          icon="search"
          title={match && !place ? t('Another') : t('Choose')}
          accessibilityLabel={t('Choose the exercise for {name}', { name: sourceName })}
          onPress={onChooseOther}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
