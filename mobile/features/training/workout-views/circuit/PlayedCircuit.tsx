import {
  endRest,
  resumeWorkoutTimer,
  startWorkoutTimer,
} from '#/features/training/active-workout/workoutActions';
import { completePlayedSet } from '#/features/training/active-workout/setCompletion';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { CircuitPlayer } from '../CircuitPlayer';
import type { WorkoutGroup } from '../groups/workoutGroups';
import { leaveCircuit } from '../layout/workoutLayout';
import { type CircuitStep, completeCircuitStepOnExercise } from './circuitSteps';

/** A group of the open workout, played. */
export function PlayedCircuit({ group }: { group: WorkoutGroup }) {
  const workoutLogId = useActiveWorkout((workout) => workout?.workoutId ?? null);
  return (
    <CircuitPlayer
      key={group.groupId}
      {...{ group, workoutLogId }}
      onCompleteSteps={logSteps}
      onRequestPlay={startTraining}
      onClose={leaveCircuit}
    />
  );
}

function logSteps(steps: readonly CircuitStep[]) {
  for (const step of steps) {
    completePlayedSet(step.entryKey, step.setNumber, (entry) => completeCircuitStepOnExercise(entry, step));
  }
}

function startTraining() {
  endRest();
  startWorkoutTimer();
  resumeWorkoutTimer();
}
