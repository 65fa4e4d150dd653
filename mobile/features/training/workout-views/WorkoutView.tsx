import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { useEntryKeys, useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
import { PlayedCircuit } from './circuit/PlayedCircuit';
import { useDisplayLock } from './displayLock';
import { FocusWorkoutView } from './FocusWorkoutView';
import { HeadGestureLogger } from './head-gestures/HeadGestureLogger';
import { useWorkoutGroups } from './groups/useWorkoutGroups';
import { usePlayedGroup, useWorkoutLayout } from './layout/workoutLayout';
import { WorkoutHeartRateBar } from './metrics/WorkoutHeartRateBar';
import { isTabletopEntry } from './tabletop/chooseExercise';
import { TabletopWorkoutView } from './TabletopWorkoutView';
import { useIsWorkoutInView } from './useIsWorkoutInView';
import { WorkoutStartedOverlay } from './WorkoutStartedOverlay';

interface WorkoutViewProps {
  onAddExercises: () => void;
  onFinish: () => void;
  /** All exercises one under another. */
  list: ReactNode;
}

/** The open workout in the layout that the person chose. The display stays on while its timer runs. */
export function WorkoutView(props: WorkoutViewProps) {
  const startedAt = useActiveWorkout((workout) => workout?.workoutLogStartedAt ?? null);
  const isRunning = useActiveWorkout((workout) => Boolean(workout?.workoutLogTimerStartedAt));
  useDisplayLock('active-workout', useIsWorkoutInView() && isRunning);
  return (
    <View style={styles.view}>
      <WorkoutHeartRateBar />
      <Layout {...props} />
      <DrawnLater>
        <HeadGestureLogger />
        <WorkoutStartedOverlay startedAtMs={startedAt === null ? null : Date.parse(startedAt)} />
      </DrawnLater>
    </View>
  );
}

function Layout({ list, onAddExercises, onFinish }: WorkoutViewProps) {
  const layout = useWorkoutLayout();
  // An empty workout shows only the list, which asks for the first exercise.
  const isEmpty = useEntryKeys().length === 0;
  // Notes and videos have no sets that the tabletop view could show.
  const hasSets = useWorkoutEntries((entries) => entries.some(isTabletopEntry));
  const playedGroupId = usePlayedGroup();
  const played = useWorkoutGroups().all.find((group) => group.groupId === playedGroupId);
  if (played) return <PlayedCircuit group={played} />;
  if (isEmpty || layout === 'list') return list;
  if (layout === 'tabletop' && hasSets) return <TabletopWorkoutView onFinish={onFinish} />;
  return <FocusWorkoutView {...{ onAddExercises, onFinish }} />;
}

const styles = StyleSheet.create({ view: { flex: 1 } });
