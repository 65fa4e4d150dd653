import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import {
  applyExerciseMappingsToParsedWorkouts,
  type ExerciseMappings,
  getImportStats,
  getUnmappedExerciseSummaries,
  type ParsedImportFile,
} from '@corvanta/shared/src/training/workout-import/importedFile';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExerciseMatchSheet } from './ExerciseMatchSheet';

interface ImportReviewProps {
  /** The file's name and the app that wrote it. */
  origin: string;
  files: readonly ParsedImportFile[];
  /** Resolves to whether it has arrived. */
  onSend: (mappings: ExerciseMappings) => Promise<boolean>;
}

const NO_MATCHES: Readonly<Record<string, { exerciseCode: string; exerciseName: string }>> = {};

/** What the file holds, and the exercises whose names nobody knows here. */
export function ImportReview({ origin, files, onSend }: ImportReviewProps) {
  const { t } = useLocalization();
  // By name alone, so that they are there again when the file is chosen anew.
  const { fields, change, forget } = useDraft('importedExercises', NO_MATCHES);
  const mappings = useMemo(() => new Map(Object.entries(fields)), [fields]);
  const [asked, setAsked] = useState<string | null>(null);
  const unknown = useMemo(() => getUnmappedExerciseSummaries(files), [files]);
  const stats = useMemo(
    () => getImportStats(applyExerciseMappingsToParsedWorkouts(files, mappings)),
    [files, mappings],
  );
  return (
    <View style={styles.review}>
      <Text color="textSecondary" align="center">
        {origin}
      </Text>
      <StatStripCard
        items={[
          { key: 'workouts', label: t('Workouts'), value: String(stats.totalWorkouts) },
          { key: 'exercises', label: t('Exercises'), value: String(stats.uniqueExercises) },
          { key: 'sets', label: t('Sets'), value: String(stats.totalSets) },
        ]}
      />
      {unknown.length > 0 && (
        <View style={styles.names}>
          <Text variant="h4">{t('Which exercises are these?')}</Text>
          <Text color="textSecondary">{t('What you leave out here is not imported.')}</Text>
          <Card padding="p-0">
            {unknown.map(({ inputExerciseId: name, setCount }) => {
              const match = mappings.get(name);
              return (
                <ListItem
                  key={name}
                  title={name}
                  subtitle={
                    match
                      ? nameExercise(match, t)
                      : t(setCount === 1 ? '1 set' : '{count} sets', { count: setCount })
                  }
                  right={
                    <Icon
                      name={match ? 'checkmark-circle' : 'chevron-forward'}
                      color={match ? 'success' : 'textTertiary'}
                    />
                  }
                  onPress={() => setAsked(name)}
                />
              );
            })}
          </Card>
        </View>
      )}
      <View style={styles.space} />
      <Button
        size="lg"
        title={t(stats.mappedCount === 1 ? 'Import 1 set' : 'Import {count} sets', {
          count: stats.mappedCount,
        })}
        disabled={stats.mappedCount === 0}
        onPress={async () => {
          if (await onSend(mappings)) forget();
        }}
      />
      {asked !== null && (
        <ExerciseMatchSheet
          key={asked}
          name={asked}
          visible
          onClose={() => setAsked(null)}
          onChoose={({ exerciseCode, exerciseName }) => change({ [asked]: { exerciseCode, exerciseName } })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  review: { flex: 1, gap: spacing.xl },
  names: { gap: spacing.sm },
  space: { flex: 1 },
});
