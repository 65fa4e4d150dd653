import {
  moveEntry,
  pairEntries,
  settleEntries,
  ungroupEntry,
} from '@corvanta/shared/src/training/workout/arrangeEntries';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import { changeEntry, getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useState } from 'react';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { type MenuItem, SheetMenu } from '#/components/menu/SheetMenu';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExercisePicker } from '#/features/training/active-workout/useExercisePicker';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface ExerciseMenuProps {
  /** The exercise that was tapped, or null while the menu is closed. */
  entryKey: string | null;
  onClose: () => void;
}

/** What can be changed about an exercise before the workout starts. */
export function ExerciseMenu({ entryKey, onClose }: ExerciseMenuProps) {
  const { t } = useLocalization();
  const { getSnapshot, update } = useEntriesHolder();
  const navigation = useRootStackNavigation();
  const openPicker = useExercisePicker();
  // Both stay while their sheet closes.
  const [shownKey, setShownKey] = useState(entryKey);
  const [isNaming, setNaming] = useState(false);
  if (entryKey !== null && entryKey !== shownKey) setShownKey(entryKey);

  const entries = getSnapshot();
  const index = entries.findIndex((one) => getWorkoutEntryKey(one) === shownKey);
  const [entry, next] = [entries[index], entries[index + 1]];
  const nameOf = (one: WorkoutDataEntry) => nameEntry(one, t);
  const isGrouped = typeof entry?.exerciseGroupId === 'number';
  const canPair = next && !isGrouped && typeof next.exerciseGroupId !== 'number';

  const toItems = (key: string, chosen: WorkoutDataEntry): (MenuItem | false | undefined)[] => [
    {
      title: t('Swap exercise'),
      icon: 'swap-horizontal',
      onPress: () => openPicker({ replacingEntryKey: key }),
    },
    canPair && {
      title: t('Superset with {exercise}', { exercise: nameOf(next) }),
      icon: 'link',
      onPress: () => update((now) => pairEntries(now, [key, getWorkoutEntryKey(next)])),
    },
    isGrouped && {
      title: t('Take out of the group'),
      icon: 'unlink',
      onPress: () => update((now) => ungroupEntry(now, key)),
    },
    index > 0 && {
      title: t('Move up'),
      icon: 'arrow-up',
      onPress: () => update((now) => moveEntry(now, key, 'up')),
    },
    next && {
      title: t('Move down'),
      icon: 'arrow-down',
      onPress: () => update((now) => moveEntry(now, key, 'down')),
    },
    { title: t('Rename'), icon: 'pencil-outline', onPress: () => setNaming(true) },
    {
      title: t('How it is done'),
      icon: 'information-circle-outline',
      onPress: () =>
        navigation.navigate('ExerciseDetail', {
          exerciseCode: chosen.exerciseCode ?? '',
          exerciseName: nameOf(chosen),
        }),
    },
    {
      title: t('Remove'),
      icon: 'trash-outline',
      destructive: true,
      onPress: () => update((now) => settleEntries(now.filter((one) => getWorkoutEntryKey(one) !== key))),
    },
  ];
  if (!shownKey || !entry) return null;
  return (
    <>
      <SheetMenu
        visible={entryKey !== null}
        onClose={onClose}
        title={nameOf(entry)}
        items={toItems(shownKey, entry)}
      />
      <NamePromptSheet
        visible={isNaming}
        title={t('Rename exercise')}
        initialValue={nameOf(entry)}
        onClose={() => setNaming(false)}
        onSubmit={(exerciseName) =>
          exerciseName !== nameOf(entry) &&
          update((now) => changeEntry(now, shownKey, (one) => ({ ...one, exerciseName })))
        }
      />
    </>
  );
}
