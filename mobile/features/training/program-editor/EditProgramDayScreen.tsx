import {
  withShownShares,
  withStoredShares,
} from '@corvanta/shared/src/training/progression/trainingMaxShares';
import { changeDay, withWorkout } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { createPlanHolder, toPlannedEntries } from '#/features/training/workout-editor/createPlanHolder';
import { PlanEditor } from '#/features/training/workout-editor/PlanEditor';
import { PlanTitle } from '#/features/training/workout-editor/PlanTitle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { changeWeeks, type OpenProgramStore } from './openPrograms';
import { useOpenProgram } from './useOpenProgram';

/** Writes the exercises of one day. They go straight into the program's draft, which is saved below. */
export function EditProgramDayScreen() {
  const { editor, weekNumber, dayNumber } = useRootRouteParams<'EditProgramDay'>();
  const store = useOpenProgram(editor);
  return store && <DayEditor {...{ store, weekNumber, dayNumber }} />;
}

interface DayEditorProps {
  store: OpenProgramStore;
  weekNumber: number;
  dayNumber: number;
}

function DayEditor({ store, weekNumber, dayNumber }: DayEditorProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [day] = useState(() => findDay(store, weekNumber, dayNumber));
  const [holder] = useState(() => ({
    ...createPlanHolder((day?.workoutData ?? []).map(withShownShares)),
    hasTrainingMaxes: true,
  }));
  const [title, setTitle] = useState(day?.workoutTitle ?? '');

  useEffect(() => {
    // It goes on after the screen closes: "Undo" stays in sight for some seconds.
    holder.subscribe(() => {
      const workoutData = toPlannedEntries(holder.getSnapshot()).map(withStoredShares);
      writeDay(store, weekNumber, dayNumber, { workoutData });
    });
  }, [dayNumber, holder, store, weekNumber]);
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Week {week}, day {day}', { week: weekNumber, day: dayNumber })} />
      <PlanEditor
        holder={holder}
        header={
          <PlanTitle
            value={title}
            onChangeText={(workoutTitle) => {
              setTitle(workoutTitle);
              writeDay(store, weekNumber, dayNumber, { workoutTitle });
            }}
          />
        }
        done={<Button flex={1} size="lg" title={t('Done')} onPress={() => navigation.goBack()} />}
      />
    </View>
  );
}

const writeDay = (
  store: OpenProgramStore,
  weekNumber: number,
  dayNumber: number,
  workout: Parameters<typeof withWorkout>[1],
) =>
  changeWeeks(store, (weeks) => {
    // The week's id may have come from the server since this screen was opened.
    const week = weeks.find((one) => one.weekNumber === weekNumber);
    return changeDay(weeks, week?.workoutProgramWeekId ?? '', dayNumber, (day) => withWorkout(day, workout));
  });

const findDay = (store: OpenProgramStore, weekNumber: number, dayNumber: number): Workout | undefined =>
  store
    .getSnapshot()
    .draft.weeks.find((week) => week.weekNumber === weekNumber)
    ?.workoutProgramDays?.find((day) => day.dayNumber === dayNumber);

const styles = StyleSheet.create({ screen: { flex: 1 } });
