import { copyWeek, numberWeeks } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import { isActionableProgramDay } from '@corvanta/shared/src/training/programs/programDays';
import type { ProgramWeek } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollableSegments } from '#/components/inputs/ScrollableSegments';
import { Button } from '#/components/kit/Button';
import { AddButton } from '#/components/press/AddButton';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { BuildProgramWeeksSheet } from '../build/BuildProgramWeeksSheet';
import { AssignWorkoutSheet } from '../day/AssignWorkoutSheet';
import { DaySheet } from '../day/DaySheet';
import { changeWeeks, type OpenProgramStore } from '../openPrograms';
import { DayCard } from './DayCard';
import { WeekMenu } from './WeekMenu';

interface ProgramWeeksProps {
  name: string;
  store: OpenProgramStore;
  weeks: readonly ProgramWeek[];
}

type Sheet = 'day' | 'assign' | 'week' | 'build';

/** One week at a time, day by day. */
export function ProgramWeeks({ name, store, weeks }: ProgramWeeksProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [weekNumber, setWeekNumber] = useState(1);
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const [day, setDay] = useState<Workout | null>(null);
  const week = weeks.find((one) => one.weekNumber === weekNumber) ?? weeks[0];
  if (!week) return null;

  const close = () => setSheet(null);
  const openDay = (chosen: Workout, next: Sheet) => {
    setDay(chosen);
    setSheet(next);
  };
  const write = ({ dayNumber }: Workout) =>
    navigation.navigate('EditProgramDay', {
      editor: name,
      weekNumber: week.weekNumber ?? 1,
      dayNumber: dayNumber ?? 1,
    });
  const compare = (dayNumber: number) =>
    navigation.navigate('CompareProgramWeeks', { editor: name, dayNumber });
  const addWeek = () => {
    changeWeeks(store, (now) => numberWeeks([...now, copyWeek(now.at(-1) ?? week, createUuidV4)]));
    setWeekNumber(weeks.length + 1);
  };
  const target = day && { store, week, day };
  return (
    <View style={styles.weeks}>
      <View style={styles.strip}>
        <View style={styles.segments}>
          <ScrollableSegments
            items={weeks.map((one) => ({
              value: String(one.weekNumber),
              label: t('Week {week}', { week: one.weekNumber ?? 0 }),
            }))}
            value={String(week.weekNumber)}
            onChange={(value) => setWeekNumber(Number(value))}
          />
        </View>
        <AddButton accessibilityLabel={t('Add a week')} onPress={addWeek} />
      </View>
      <View style={styles.heading}>
        <Text variant="h4" style={styles.title} numberOfLines={1}>
          {week.weekTitle?.trim() || t('Week {week}', { week: week.weekNumber ?? 0 })}
        </Text>
        <IconHitboxButton
          accessibilityLabel={t('Week options')}
          onPress={() => setSheet('week')}
          style={styles.button}
        >
          <Icon name="ellipsis-horizontal" />
        </IconHitboxButton>
      </View>
      {(week.workoutProgramDays ?? []).map((one) => (
        <DayCard
          key={one.dayNumber}
          day={one}
          onWrite={() => write(one)}
          onPlan={() => openDay(one, 'assign')}
          onOptions={() => openDay(one, 'day')}
        />
      ))}
      <View style={styles.tools}>
        <Button
          flex={1}
          variant="secondary"
          icon="copy-outline"
          title={t('Build weeks')}
          onPress={() => setSheet('build')}
        />
        <Button
          flex={1}
          variant="secondary"
          icon="trending-up-outline"
          title={t('All weeks')}
          onPress={() => compare(firstTrainedDay(week))}
        />
      </View>
      {target && (
        <>
          <DaySheet
            {...target}
            visible={sheet === 'day'}
            onClose={close}
            onWrite={() => write(target.day)}
            onAssign={() => setSheet('assign')}
            onCompare={() => compare(target.day.dayNumber ?? 1)}
          />
          <AssignWorkoutSheet
            {...target}
            visible={sheet === 'assign'}
            onClose={close}
            onWrite={() => write(target.day)}
          />
        </>
      )}
      <WeekMenu
        {...{ store, week }}
        canRemove={weeks.length > 1}
        visible={sheet === 'week'}
        onClose={close}
      />
      <BuildProgramWeeksSheet store={store} visible={sheet === 'build'} onClose={close} />
    </View>
  );
}

const firstTrainedDay = ({ workoutProgramDays = [] }: ProgramWeek) =>
  workoutProgramDays?.find(isActionableProgramDay)?.dayNumber ?? 1;

const styles = StyleSheet.create({
  weeks: { gap: spacing.md },
  strip: { flexDirection: 'row', alignItems: 'center' },
  segments: { flex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  button: { width: 44, height: 44 },
  tools: { flexDirection: 'row', gap: spacing.md, marginTop: spacing.sm },
});
