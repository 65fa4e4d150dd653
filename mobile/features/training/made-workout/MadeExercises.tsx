import type { WeightInsight } from '@corvanta/shared/src/training/optim/weightInsight';
import { GROUP_TYPE_NAMES } from '@corvanta/shared/src/training/workout/groupTypeNames';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { spacing } from '#/components/type/tokens';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { ExerciseMenu } from './review/ExerciseMenu';
import { MadeExerciseRow } from './review/MadeExerciseRow';

interface MadeExercisesProps {
  insights: Readonly<Record<string, WeightInsight>>;
}

/** The exercises of the made workout that stands above. A tap on one offers what can be changed about it. */
export function MadeExercises({ insights }: MadeExercisesProps) {
  const { t } = useLocalization();
  const entries = useExternalStore(useEntriesHolder());
  const [chosenKey, setChosenKey] = useState<string | null>(null);
  return (
    <Card padding="px-4 py-1">
      {entries.map((entry, index) => {
        const { exerciseGroupId: groupId, exerciseGroupType } = entry;
        const isGrouped = typeof groupId === 'number';
        const isFirst = isGrouped && entries[index - 1]?.exerciseGroupId !== groupId;
        const entryKey = getWorkoutEntryKey(entry);
        return (
          <View key={entryKey}>
            {isFirst && (
              <SectionLabel style={styles.group}>
                {t(GROUP_TYPE_NAMES[exerciseGroupType ?? 'SUPERSET'])}
              </SectionLabel>
            )}
            <MadeExerciseRow
              entry={entry}
              insight={insights[normalizeCode(entry.exerciseCode)]}
              isGrouped={isGrouped}
              onPress={() => setChosenKey(entryKey)}
            />
          </View>
        );
      })}
      <ExerciseMenu entryKey={chosenKey} onClose={() => setChosenKey(null)} />
    </Card>
  );
}

const styles = StyleSheet.create({ group: { paddingTop: spacing.md } });
