/*
 * Shows one week of a program at a time, with a switch between weeks when there are several. The
 * program and the progress are merged into one grid, and the week's day cards, the segments and
 * the Garmin card all read from it. With progress given, the tiles, the coming time off and a
 * calendar in a sheet stand above.
 */
import { buildProgramProgressGrid } from '@corvanta/shared/src/training/programs/programProgressGrid';
import { getUsableWorkoutId } from '@corvanta/shared/src/training/programs/programDays';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { ScrollableSegments } from '#/components/inputs/ScrollableSegments';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { GarminWeekCard } from '#/features/health/garmin/GarminWeekCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { UpcomingProgramTimeOff } from '../ProgramTimeOffNotice';
import { DayCardsList } from '../schedule/DayCardsList';
import { ProgramProgressGrid } from '../schedule/ProgramProgressGrid';
import { ProgramScheduleCalendar } from '../schedule/ProgramScheduleCalendar';

interface ProgramScheduleProps {
  program: WorkoutProgram;
  /**
   * Undefined for somebody who does not follow the program: the part above the weeks is left out
   * and no day is marked as the current one.
   */
  progress: ProgramProgress | undefined;
  onOpenDay: (workoutId: string) => void;
}

/** The program's weeks. Who follows it sees how far they are. */
export function ProgramSchedule({ program, progress, onOpenDay }: ProgramScheduleProps) {
  const { t } = useLocalization();
  // Without progress the grid is built as if day 0 were the last one completed. It is rebuilt when
  // either object is replaced, not when one is changed in place.
  const grid = useMemo(
    () =>
      buildProgramProgressGrid(
        program.programWeeks,
        progress?.lastCompletedDay ?? 0,
        progress?.completedDayIds,
      ),
    [program, progress],
  );
  // Null means that nothing was picked, so the view moves along with the grid's current week.
  // After a pick it stays on that week, even when progress moves on.
  const [chosenWeek, setChosenWeek] = useState<number | null>(null);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const weekNumber = chosenWeek ?? grid.currentWeekNumber;
  // The picked number may no longer exist once the program changes. With 6 picked and only weeks 1
  // to 4 left, the first week is shown, and the segments mark that week because they take their
  // value from here.
  const week = grid.weeks.find((one) => one.weekNumber === weekNumber) ?? grid.weeks[0];
  // A program without weeks draws nothing. The return has to stay below the hooks, which must run
  // in the same order on each render.
  if (!week) return null;
  return (
    <View style={{ gap: spacing.md }}>
      {progress && (
        <>
          <ProgramProgressGrid grid={grid} />
          <UpcomingProgramTimeOff timeOff={progress.programTimeOff} />
          <Button
            title={t('Calendar')}
            icon="calendar-outline"
            variant="secondary"
            onPress={() => setIsCalendarOpen(true)}
          />
          <BottomSheet
            visible={isCalendarOpen}
            onClose={() => setIsCalendarOpen(false)}
            title={t('Calendar')}
            deferContent
          >
            <View style={{ paddingHorizontal: spacing.lg }}>
              <ProgramScheduleCalendar {...{ program, progress }} />
            </View>
          </BottomSheet>
        </>
      )}
      {grid.weeks.length > 1 && (
        <ScrollableSegments
          items={grid.weeks.map((one) => ({
            value: String(one.weekNumber),
            label: t('Week {week}', { week: one.weekNumber }),
          }))}
          value={String(week.weekNumber)}
          onChange={(value) => setChosenWeek(Number(value))}
        />
      )}
      <View>
        <DayCardsList week={week} isFollowed={progress !== undefined} onOpenDay={onOpenDay} />
      </View>
      <GarminWeekCard
        key={week.weekNumber}
        days={week.days.map(({ day, dayNumber, isWorkout }) => ({
          dayNumber,
          isWorkout,
          workoutId: getUsableWorkoutId(day.workoutId),
        }))}
      />
    </View>
  );
}
