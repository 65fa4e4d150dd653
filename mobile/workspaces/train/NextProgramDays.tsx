import { phrase } from '@corvanta/shared/src/localization/phrase';
import { isActiveProgramProgress } from '@corvanta/shared/src/programs/activeProgram';
import { resolveProgramProgressNextWorkout } from '@corvanta/shared/src/programs/advanceProgramProgress';
import { activeProgramTimeOff } from '@corvanta/shared/src/programs/programTimeOff';
import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';
import { useState } from 'react';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { findProgramDay, isNextDayWorkout } from '#/features/training/start-workout/findProgramDay';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const FAILURE = phrase('Could not start program workout');

/** The next workout of each program that the person follows. */
export function NextProgramDays() {
  const { t } = useLocalization();
  const running = useLocalProgramProgress().progress.filter(isActiveProgramProgress);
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

  if (running.length === 0) return null;
  return (
    <>
      <Text variant="h4" style={{ marginTop: spacing.md }}>
        {t('Next in your program')}
      </Text>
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
            title={next?.workoutTitle || t(hasWorkout ? 'Next workout' : 'No workout planned')}
            description={[progress.workoutProgram?.programTitle, pause ? pause.title || t('Time off') : place]
              .filter(Boolean)
              .join(' · ')}
            workoutData={next?.workoutData}
            isStarting={startingId === progress.workoutProgramId}
            onPress={() => navigation.navigate('ProgramDetail', { programId: progress.workoutProgramId })}
            onStartPress={hasWorkout ? () => void start(progress) : undefined}
          />
        );
      })}
      <StartDialogs {...dialogs} />
    </>
  );
}
