import { changeDay, withWorkout } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import {
  getCountableWorkoutExercises,
  getNetExerciseCount,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { spacing } from '#/components/type/tokens';
import { toPlannedEntries } from '#/features/training/workout-editor/createPlanHolder';
import { useLocalWorkouts } from '#/hooks/records/useLocalWorkouts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeWeeks } from '../openPrograms';
import type { DayTarget } from './DaySheet';
import { useProposedName } from './useProposedName';

interface AssignWorkoutSheetProps extends DayTarget {
  visible: boolean;
  onClose: () => void;
  /** Goes on to the day's exercises. */
  onWrite: () => void;
}

/** Gives a day a workout: a new one, or a copy of one that the person has. */
export function AssignWorkoutSheet({ visible, onClose, ...props }: AssignWorkoutSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Plan day {n}', { n: props.day.dayNumber ?? 1 })}
      keyboardAvoiding
    >
      <Choices key={`${props.week.workoutProgramWeekId}:${props.day.dayNumber}`} {...props} />
    </BottomSheet>
  );
}

function Choices({ store, week, day, onWrite }: Omit<AssignWorkoutSheetProps, 'visible' | 'onClose'>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { dayNumber = 1 } = day;
  const proposed = useProposedName(dayNumber ?? 1);
  const [name, setName] = useState(day.workoutTitle?.trim() || proposed);
  const { items } = useLocalWorkouts({ includeLogs: false });
  const workouts = items.map(({ workout }) => workout).filter(isTemplate);
  const take = (workout: Parameters<typeof withWorkout>[1]) => {
    changeWeeks(store, (weeks) =>
      changeDay(weeks, week.workoutProgramWeekId ?? '', dayNumber ?? 1, (now) => withWorkout(now, workout)),
    );
    leave();
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <FormInput label={t('Name')} value={name} onChangeText={setName} />
      <Button
        icon="create-outline"
        title={t('Write the exercises')}
        onPress={() => {
          take({ workoutTitle: name.trim() || proposed });
          onWrite();
        }}
      />
      {workouts.length > 0 && (
        <View>
          <SectionTitle title={t('Or take one of yours')} />
          {workouts.map((workout) => (
            <TemplateRow
              key={workout.workoutId}
              workout={workout}
              onPress={() =>
                take({
                  workoutTitle: workout.workoutTitle ?? name,
                  workoutDescription: workout.workoutDescription ?? null,
                  workoutData: toPlannedEntries(workout.workoutData ?? []),
                })
              }
            />
          ))}
        </View>
      )}
    </ScrollView>
  );
}

const isTemplate = ({ workoutType, workoutData }: Workout) =>
  workoutType === 'Template' && getNetExerciseCount(workoutData) > 0;

function TemplateRow({ workout, onPress }: { workout: Workout; onPress: () => void }) {
  const { t } = useLocalization();
  const [first] = getCountableWorkoutExercises(workout.workoutData ?? []);
  return (
    <ListItem
      padding="px-0 py-2"
      leading={first && <EntryPicture lookup={getExerciseThumbLookup(first)} size={44} />}
      title={workout.workoutTitle?.trim() || t('Untitled Workout')}
      subtitle={t('{count} exercises', { count: getNetExerciseCount(workout.workoutData) })}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
