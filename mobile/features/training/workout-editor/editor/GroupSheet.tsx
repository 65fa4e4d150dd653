import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import type { ExerciseGroupType } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { normalizeExerciseGroups } from '@corvanta/shared/src/training/workout/normalizeExerciseGroups';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { spacing } from '#/components/type/tokens';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { groupSelectedEntries } from './groupSelectedEntries';

interface GroupSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Picks the exercises that are done in turns. */
export function GroupSheet({ visible, onClose }: GroupSheetProps) {
  const { t } = useLocalization();
  const { update } = useEntriesHolder();
  const entries = useEntriesBy(getWorkoutEntryKey);
  const [selected, setSelected] = useState<readonly string[]>([]);
  const toggle = (key: string) =>
    setSelected((now) => (now.includes(key) ? now.filter((one) => one !== key) : [...now, key]));
  const group = (type: ExerciseGroupType) => {
    update((now) => normalizeExerciseGroups(groupSelectedEntries(now, new Set(selected), type)));
    setSelected([]);
    onClose();
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Group exercises')}
      subtitle={t('Pick those that are done in turns.')}
    >
      <ScrollView style={styles.list}>
        {entries.map((entry) => {
          const key = getWorkoutEntryKey(entry);
          return (
            <ListItem
              key={key}
              leading={<EntryPicture lookup={getExerciseThumbLookup(entry)} size={44} />}
              title={getExerciseDisplayName(entry, t)}
              right={<ChoiceMark selected={selected.includes(key)} />}
              accessibilityLabel={getExerciseDisplayName(entry, t)}
              onPress={() => toggle(key)}
            />
          );
        })}
      </ScrollView>
      <View style={styles.buttons}>
        <Button
          flex={1}
          variant="secondary"
          title={t('Circuit')}
          disabled={selected.length < 2}
          onPress={() => group('CIRCUIT')}
        />
        <Button
          flex={1}
          title={t('Superset')}
          disabled={selected.length < 2}
          onPress={() => group('SUPERSET')}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: spacing.md, padding: spacing.lg },
});
