import { phrase } from '@corvanta/shared/src/localization/phrase';
import { isActiveProgramProgress } from '@corvanta/shared/src/training/programs/activeProgram';
import { resolveProgramProgressNextWorkout } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import { activeProgramTimeOff } from '@corvanta/shared/src/training/programs/programTimeOff';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { useEffect, useState } from 'react';
import { WorkoutCardSkeleton } from '#/components/poster/WorkoutCardSkeleton';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { timeOffResumeLine } from '#/features/training/programs/timeOffTexts';
import { findProgramDay, isNextDayWorkout } from '#/features/training/start-workout/findProgramDay';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { programDayCount } from './programDayCount';

const FAILURE = phrase('Could not start program workout');

/** The next workout of each program that the person follows. */
export function NextProgramDays() {
  const { t, language } = useLocalization();
  const { progress: known, isLoading } = useLocalProgramProgress();
  const running = known.filter(isActiveProgramProgress);
  const isOnItsWay = useAwaitsFirstSync() || isLoading;
  const expected = useExternalStore(programDayCount);
  const count = running.length;
  useEffect(() => {
    if (!isOnItsWay) programDayCount.set(count);
  }, [count, isOnItsWay]);
  const navigation = useRootStackNavigation();
  const { startWorkoutFromTemplate, showAlert, ...dialogs } = useStartWorkoutFromTemplate({
    failureTitle: FAILURE,
  });
  const [startingId, setStartingId] = useState<string | null>(null);

  const start = async (progress: ProgramProgress) => {
    if (startingId) return;
    setStartingId(progress.workoutProgramId);
    try {
      const day = await findProgramDay(progress);
      if (day?.workoutId) await startWorkoutFromTemplate(day);
      else if (day) {
        const description = t('This program workout is not available yet. Please try again.');
        showAlert({ title: t(FAILURE), description });
      }
    } finally {
      setStartingId(null);
    }
  };

  const awaited = count === 0 && isOnItsWay ? expected : 0;
  if (count === 0 && awaited === 0) return null;
  return (
    <>
      <SectionTitle title={t('Next in your program')} />
      {Array.from({ length: awaited }, (_, index) => (
        <WorkoutCardSkeleton key={index} lines={2} />
      ))}
      {running.map((progress) => {
        const next = resolveProgramProgressNextWorkout(progress);
        const hasWorkout = isNextDayWorkout(progress);
        const pause = activeProgramTimeOff(progress.programTimeOff);
        const place =
          next?.weekNumber && next.dayNumber
            ? t('Week {week}, day {day}', { week: next.weekNumber, day: next.dayNumber })
            : '';
        return (
          <WorkoutPosterCard
            key={progress.workoutProgramId}
            variant="list"
            title={
              pause
                ? pause.title || t('Time off')
                : next?.workoutTitle || t(hasWorkout ? 'Next workout' : 'No workout planned')
            }
            description={[
              progress.workoutProgram?.programTitle,
              pause ? timeOffResumeLine(pause, t, language) : place,
            ]
              .filter(Boolean)
              .join(' · ')}
            workoutData={pause ? undefined : next?.workoutData}
            isStarting={startingId === progress.workoutProgramId}
            onPress={() => navigation.navigate('ProgramDetail', { programId: progress.workoutProgramId })}
            onStartPress={hasWorkout && !pause ? () => void start(progress) : undefined}
          />
        );
      })}
      <StartDialogs {...dialogs} />
    </>
  );
}
