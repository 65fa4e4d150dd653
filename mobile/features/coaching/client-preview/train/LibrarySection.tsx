import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useState } from 'react';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { Section } from '#/components/rows/Section';
import { ProgramListCard } from '#/features/training/programs/ProgramListCard';
import { ExerciseList } from '#/features/training/workout-detail/ExerciseList';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { EmptyCard } from '../PreviewParts';

interface LibrarySectionProps {
  clientId: string;
  preview: CoachingClientPreview;
}

/** The client's programs and saved workouts. */
export function LibrarySection({ clientId, preview }: LibrarySectionProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const programs = preview.programs ?? [];
  const saved = (preview.workouts ?? []).filter(({ workoutType }) => workoutType === 'Template');
  return (
    <>
      <Section title={t('My programs')}>
        {programs.length === 0 && <EmptyCard text={t('No programs yet.')} />}
        {programs.map((program) => (
          <ProgramListCard
            key={program.workoutProgramId}
            program={program}
            onPress={() =>
              navigation.navigate('CoachProgramDays', { clientId, programId: program.workoutProgramId ?? '' })
            }
          />
        ))}
      </Section>
      <Section title={t('Saved workouts')}>
        {saved.length === 0 && <EmptyCard text={t('No saved workouts yet.')} />}
        {saved.map((workout) => (
          <SavedWorkoutCard key={workout.workoutId} workout={workout} />
        ))}
      </Section>
    </>
  );
}

function SavedWorkoutCard({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <WorkoutPosterCard
        variant="list"
        title={workout.workoutTitle || t('Untitled Workout')}
        description={workout.workoutDescription}
        image={workout.workoutBackgroundImage}
        creatorProfile={workout.creatorProfile}
        sourceCreatorProfile={workout.workoutSource?.sourceCreatorProfile}
        workoutData={workout.workoutData}
        muscleUsage={workout.muscleUsage}
        exerciseCount={
          workout.workoutSummary?.exerciseCount ?? getNetExerciseCount(workout.workoutData ?? [])
        }
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && <ExerciseList workout={workout} />}
    </>
  );
}
