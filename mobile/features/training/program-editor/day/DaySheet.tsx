import {
  changeDay,
  toClearedDay,
  toRestDay,
  toWorkoutDay,
  withWorkout,
} from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { ProgramWeek } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { changeWeeks, type OpenProgramStore } from '../openPrograms';
import { useProposedName } from './useProposedName';

/** The day for which a sheet was opened. */
export interface DayTarget {
  store: OpenProgramStore;
  week: ProgramWeek;
  day: Workout;
}

interface DaySheetProps extends DayTarget {
  visible: boolean;
  onClose: () => void;
  onWrite: () => void;
  onAssign: () => void;
  onCompare: () => void;
}

/** What can be made of a day. */
export function DaySheet({
  store,
  week,
  day,
  visible,
  onClose,
  onWrite,
  onAssign,
  onCompare,
}: DaySheetProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const proposedName = useProposedName(day.dayNumber ?? 1);
  const { dayNumber = 1, workoutId, programDayType } = day;
  const change = (to: (now: Workout) => Workout) =>
    changeWeeks(store, (weeks) => changeDay(weeks, week.workoutProgramWeekId ?? '', dayNumber ?? 1, to));
  const isRest = programDayType === 'Rest';
  // A client's copy is open to them alone, and its editor shows what isn't saved yet.
  const isClients = store.getSnapshot().enrollment.kind !== 'template';
  const hasWork = (day.workoutData ?? []).length > 0;
  const clear = () => {
    change(toClearedDay);
    toast.info(t('Day {n} cleared', { n: dayNumber ?? 1 }), undefined, {
      label: t('Undo'),
      onPress: () => change(() => day),
    });
  };
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      title={t('Week {week}, day {day}', { week: week.weekNumber ?? 1, day: dayNumber ?? 1 })}
      items={[
        !isRest && { title: t('Write the exercises'), icon: 'create-outline', onPress: onWrite },
        hasWork && { title: t('Compare its weeks'), icon: 'trending-up-outline', onPress: onCompare },
        { title: t('Choose a workout'), icon: 'barbell-outline', onPress: onAssign },
        isRest && {
          title: t('Make it a workout day'),
          icon: 'sunny-outline',
          onPress: () =>
            change((now) => withWorkout(toWorkoutDay(now), hasWork ? { workoutTitle: proposedName } : {})),
        },
        !isRest && { title: t('Make it a rest day'), icon: 'moon-outline', onPress: () => change(toRestDay) },
        hasWork &&
          !isClients &&
          Boolean(workoutId) && {
            title: t('View the workout'),
            icon: 'eye-outline',
            onPress: () => navigation.navigate('WorkoutDetail', { workoutId: workoutId ?? '' }),
          },
        hasWork && { title: t('Clear the day'), icon: 'trash-outline', destructive: true, onPress: clear },
      ]}
    />
  );
}
