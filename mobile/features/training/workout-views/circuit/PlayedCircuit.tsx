import { addSet } from '@corvanta/shared/src/training/workout/sets/editSets';
import { useState } from 'react';
import {
  endRest,
  resumeWorkoutTimer,
  startWorkoutTimer,
  updateSets,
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
  const [added, setAdded] = useState(0);
  const addRound = () => {
    for (const entryKey of group.entryKeys) updateSets(entryKey, addSet);
    setAdded(added + 1);
  };
  return (
    <CircuitPlayer
      // Opened anew, it plays what is open.
      key={`${group.groupId}:${added}`}
      {...{ group, workoutLogId }}
      onCompleteSteps={logSteps}
      onRequestPlay={startTraining}
      onAddRound={addRound}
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
