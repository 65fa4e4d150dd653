/*
 * Turns the days of one grid week into animated rows: a card for a workout, a plain row for any
 * other day. The status from the grid is translated here into the flags that both kinds of row
 * understand.
 */
import type { ProgramGridWeek } from '@corvanta/shared/src/training/programs/programProgressGrid';
import { getUsableWorkoutId } from '@corvanta/shared/src/training/programs/programDays';
import { StyleSheet } from 'react-native';
import Animated, { LinearTransition, ReduceMotion } from 'react-native-reanimated';
import { spacing } from '#/components/type/tokens';
import { RestDayRow } from './RestDayRow';
import { WorkoutDayCard } from './WorkoutDayCard';

interface DayCardsListProps {
  week: ProgramGridWeek;
  /** The person follows the program: else no day is the next one. */
  isFollowed: boolean;
  onOpenDay: (workoutId: string) => void;
}

/** The days of one week. */
export const DayCardsList = ({ week, isFollowed, onOpenDay }: DayCardsListProps) =>
  week.days.map(({ day, isWorkout, status }, index) => {
    // A workout day without a usable id still gets its card, but no press handler.
    const workoutId = getUsableWorkoutId(day.workoutId);
    // The grid can mark a day as current for a reader who does not follow the program; isFollowed
    // keeps that mark from showing.
    const state = { isCompleted: status === 'completed', isCurrent: isFollowed && status === 'current' };
    return (
      <Animated.View key={workoutId || `day-${index}`} layout={MOVE} style={styles.day}>
        {isWorkout ? (
          <WorkoutDayCard
            day={day}
            dayIndex={index}
            {...state}
            isSkipped={status === 'skipped'}
            onPress={workoutId ? () => onOpenDay(workoutId) : undefined}
          />
        ) : (
          <RestDayRow day={day} dayIndex={index} {...state} />
        )}
      </Animated.View>
    );
  });

/**
 * Read only while rendering, when the module has long been evaluated, so it may stand below the
 * component. The system's setting for reduced motion switches the movement off.
 */
const MOVE = LinearTransition.duration(280).reduceMotion(ReduceMotion.System);

const styles = StyleSheet.create({ day: { marginTop: spacing.md } });
