import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { WorkoutHeaderSkeleton } from './header/WorkoutHeaderSkeleton';

/** It is a fifth of what Train would load at the start. */
const OpenWorkout = createLazyPart(
  async () => (await import('./openWorkoutCode')).getOpenWorkout(),
  WorkoutHeaderSkeleton,
);

/** Whoever opens a workout then waits for no code, and it has run. */
export const fetchOpenWorkout = OpenWorkout.fetchAhead;

/** The workout in progress. */
export function WorkoutScreen() {
  const { background } = useThemeColors();
  const presence = useWorkoutPresence();
  useEffect(() => OpenWorkout.warm(), []); // while the workout is read or made
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <View style={styles.column}>{presence === 'open' ? <OpenWorkout /> : <WorkoutHeaderSkeleton />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  /** On wide screens a set's number and its tick stay within one look. */
  column: { flex: 1, width: '100%', maxWidth: 840, alignSelf: 'center' },
});
