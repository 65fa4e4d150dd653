import {
  getOrderedProgramDays,
  isActionableProgramDay,
} from '@corvanta/shared/src/training/programs/programDays';
import { getVisibleProgramExperienceLevel } from '@corvanta/shared/src/training/programs/programLabels';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface ProgramListCardProps {
  program: WorkoutProgram;
  /** By default a press opens the program's page. */
  onPress?: (() => void) | undefined;
  /** Its page stands beside the list. */
  isChosen?: boolean | undefined;
}

/** A program in a list. */
export function ProgramListCard({ program, onPress, isChosen }: ProgramListCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const level = getVisibleProgramExperienceLevel(program.programExperienceLevel);
  const facts = [
    program.totalWeeks &&
      t(program.totalWeeks === 1 ? '1 week' : '{count} weeks', { count: program.totalWeeks }),
    level && t(level),
  ].filter(Boolean);
  return (
    <WorkoutPosterCard
      variant="list"
      isChosen={isChosen}
      title={program.programTitle || t('Program')}
      description={program.programDescription}
      image={program.programBackgroundImage}
      // Without a cover, its first workout is its face.
      workoutData={
        getOrderedProgramDays(program).find(({ day }) => isActionableProgramDay(day))?.day.workoutData
      }
      exerciseCount={0}
      creatorProfile={{ displayName: facts.join(' · ') }}
      onPress={
        onPress ??
        (() =>
          navigation.navigate('ProgramDetail', {
            programId: program.workoutProgramId ?? '',
            previewProgram: program,
          }))
      }
    />
  );
}
