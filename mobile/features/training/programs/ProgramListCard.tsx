import { getVisibleProgramExperienceLevel } from '@corvanta/shared/src/programs/programLabels';
import type { WorkoutProgram } from '@corvanta/shared/src/programs/WorkoutProgram';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** A program in a list. A press opens its page. */
export function ProgramListCard({ program }: { program: WorkoutProgram }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const level = getVisibleProgramExperienceLevel(program.programExperienceLevel);
  const facts = [
    program.totalWeeks && t('{count} weeks', { count: program.totalWeeks }),
    level && t(level),
  ].filter(Boolean);
  return (
    <WorkoutPosterCard
      variant="list"
      title={program.programTitle || t('Program')}
      description={program.programDescription}
      image={program.programBackgroundImage}
      creatorProfile={{ displayName: facts.join(' · ') }}
      onPress={() =>
        navigation.navigate('ProgramDetail', {
          programId: program.workoutProgramId ?? '',
          previewProgram: program,
        })
      }
    />
  );
}
