import { useEffect, useState } from 'react';
import { countExercises } from '#/db/exercises/localExercises';
import {
  type ExerciseCacheBootstrapPhase,
  getBootstrapPhase,
  subscribeBootstrapStatus,
} from './exerciseCacheService';
import { onAppPhaseChange } from '#/platform/app-state/appState';

/** Whether the device has exercises, and whether they are on their way. */
export function useExerciseCacheStatus() {
  const [phase, setPhase] = useState(getBootstrapPhase);
  const [count, setCount] = useState(0);

  useEffect(() => {
    let isWanted = true;
    const recount = () =>
      void countExercises().then(
        (counted) => isWanted && setCount(counted),
        () => {}, // the last count stays
      );
    recount();
    const stops = [
      subscribeBootstrapStatus((next) => {
        setPhase(next);
        recount();
      }),
      onAppPhaseChange((appPhase) => {
        if (appPhase === 'active') recount();
      }),
    ];
    return () => {
      isWanted = false;
      stops.forEach((stop) => stop());
    };
  }, []);

  return { phase, count, hasData: count > 0, isSyncing: isUnderWay(phase), isFinished: !isUnderWay(phase) };
}

const isUnderWay = ({ kind }: ExerciseCacheBootstrapPhase) => kind !== 'idle' && kind !== 'complete';
