import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { ActivitiesAhead } from '#/features/activity/activity-history/ActivitiesAhead';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { isDiscoverPullOpen, requestDiscoverPullClose } from '#/features/training/discover/discoverPull';
import { BenchmarkPlace } from '#/features/training/workout-screen/BenchmarkPlace';
import { workoutMenuRequests } from '#/features/training/workout-screen/workoutMenuRequests';
import { fetchOpenWorkout, WorkoutScreen } from '#/features/training/workout-screen/WorkoutScreen';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { useWarmExerciseScreens } from '#/features/training/exercises/useWarmExerciseScreens';
import {
  clearWorkoutStarting,
  isAskedAboutElsewhere,
  useWorkoutStarting,
} from '#/features/training/start-workout/workoutStarting';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { setTrainSection, useTrainSection } from '#/shell/navigation/trainSection';
import { onStartFreshWorkout } from '#/shell/requests/freshWorkout';
import { useSectionsOnShow } from '#/shell/workspace-shell/useSectionsOnShow';
import { resolveTrainReselect } from './trainReselect';
import { TrainingHistory, TrainSectionPane } from './TrainSectionPane';
import { useEmptyWorkoutStart } from './useEmptyWorkoutStart';
import { usePartnerInvite } from './usePartnerInvite';
import { WorkoutLaunch } from './WorkoutLaunch';

/** The Train tab: the open workout or the way to one, and beside it cardio, history and library. */
export function TrainScreen() {
  const section = useTrainSection();
  const presence = useWorkoutPresence();
  const isStarting = useWorkoutStarting();
  const startEmpty = useEmptyWorkoutStart();
  // The question stands on the launch screen.
  const isAsked = useExternalStore(isAskedAboutElsewhere);
  const isLaunch = (presence === 'none' && !isStarting) || isAsked;
  const reselectActions = {
    'workout-section': () => setTrainSection('workout'),
    'workout-menu': workoutMenuRequests.tell,
    'close-discover': requestDiscoverPullClose,
    'start-workout': startEmpty,
  };
  usePartnerInvite();
  useFetchAhead(fetchOpenWorkout, presence !== 'unknown');
  useWarmExerciseScreens(presence !== 'unknown');
  useFetchAhead(TrainingHistory.fetchAhead, presence !== 'unknown');
  useSectionsOnShow({
    workspaceKey: 'workout',
    tabPressKey: 'WorkoutTab',
    backToStart: () => {
      if (section === 'workout') return false;
      setTrainSection('workout');
      return true;
    },
    onTabPress: () => {
      const action = resolveTrainReselect({
        section,
        workoutHasExercises: (activeWorkoutStore.getSnapshot()?.workoutData ?? []).length > 0,
        launchPanelVisible: isLaunch,
        discoverOpen: isDiscoverPullOpen(),
      });
      if (action) reselectActions[action]();
      return action !== null;
    },
  });
  useEffect(() => {
    if (presence === 'open') clearWorkoutStarting();
  }, [presence]);
  useEffect(() => {
    if (presence === 'unknown') return;
    return onStartFreshWorkout(() => {
      setTrainSection('workout');
      // An open workout is shown. It is never replaced without asking.
      if (presence === 'none' && !isStarting) startEmpty();
    });
  }, [isStarting, presence, startEmpty]);
  // The workout stays mounted while another section shows, so that it keeps its place.
  const isHidden = section !== 'workout';
  return (
    <View style={styles.fill}>
      <View style={[styles.fill, isHidden && styles.hidden]}>
        {isLaunch ? <WorkoutLaunch /> : <WorkoutScreen />}
        <SecondTapShield isNew={!isLaunch} />
      </View>
      {section !== 'workout' && <TrainSectionPane key={section} section={section} />}
      <ActivitiesAhead />
      <BenchmarkPlace />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
