import { useCallback, useMemo, useRef, useState } from 'react';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { useHoldsDockedTop } from '#/components/docked/useDockedRowTop';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { STEP_HEIGHT, STEP_OFFSET } from '#/features/training/workout-views/stepRoom';
import { useVoiceScreen } from '#/shell/requests/voiceScreen';
import { WorkoutView } from '#/features/training/workout-views/WorkoutView';
import {
  type ExerciseEditor,
  ExerciseEditorProvider,
} from '#/features/training/active-workout/ExerciseEditor';
import { WorkoutHeader } from '../header/WorkoutHeader';
import { FinishSheet } from './FinishSheet';
import { HistoryPrefill } from './HistoryPrefill';
import { ImportedSessionFill } from './ImportedSessionFill';
import { RemovalQuestion } from './RemovalQuestion';
import { RestBar } from '#/features/training/workout-views/RestBar';
import { SetAutoCompleter } from './SetAutoCompleter';
import { SpokenSets } from './SpokenSets';
import { TypedSetFollower } from './TypedSetFollower';
import { useExercisePicker, usePickedExercises } from '#/features/training/active-workout/useExercisePicker';
import { useWorkoutActionLink } from './useWorkoutActionLink';
import { WorkoutList } from './WorkoutList';
import { fetchCompletedWorkout } from '#/features/training/completed-workout/fetchCompletedWorkout';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { useNewsInView } from '#/hooks/useNewsInView';
import { useIsWorkoutInView } from '#/features/training/workout-views/useIsWorkoutInView';
import { workoutEditor } from '#/features/training/active-workout/workoutEditor';
import { workoutPlaces } from '../workoutPlaces';

/** The workout in progress, once it has been read. */
export function OpenWorkout() {
  const openPicker = useExercisePicker();
  // A button hands over its event, which is no wish for the picker.
  const addExercises = useCallback(() => openPicker(), [openPicker]);
  const [isFinishing, setIsFinishing] = useState(false);
  usePickedExercises();
  useWorkoutActionLink();
  useFetchAhead(fetchCompletedWorkout);
  useNewsInView(useIsWorkoutInView(), { keepsAsking: true });
  // The next step, or the running rest.
  const stepTop = useTabBarFloatOffset(STEP_OFFSET) + STEP_HEIGHT;
  useHoldsDockedTop(stepTop);
  useVoiceScreen({ dockBottom: stepTop });
  const editor = useMemo<ExerciseEditor>(
    () => ({
      ...workoutEditor,
      handleReplaceExercise: (replacingEntryKey) => openPicker({ replacingEntryKey }),
    }),
    [openPicker],
  );
  const handlers = useRef(editor);
  const { Layer } = workoutPlaces.use();
  return (
    <ExerciseEditorProvider handlersRef={handlers}>
      <CorvantaKeyboardProvider>
        <WorkoutHeader onFinish={() => setIsFinishing(true)} />
        <WorkoutView
          onAddExercises={addExercises}
          onFinish={() => setIsFinishing(true)}
          list={<WorkoutList onAddExercises={addExercises} />}
        />
        <CorvantaKeyboard />
        {Layer && <Layer />}
        <TypedSetFollower />
        <SetAutoCompleter />
        <SpokenSets />
        <HistoryPrefill />
        <DrawnLater>
          <RestBar />
          <ImportedSessionFill />
          <RemovalQuestion />
          <FinishSheet visible={isFinishing} onClose={() => setIsFinishing(false)} />
        </DrawnLater>
      </CorvantaKeyboardProvider>
    </ExerciseEditorProvider>
  );
}
