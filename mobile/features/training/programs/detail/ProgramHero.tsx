import {
  getOrderedProgramDays,
  isWorkoutProgramDay,
} from '@corvanta/shared/src/training/programs/programDays';
import { getVisibleProgramExperienceLevelShort } from '@corvanta/shared/src/training/programs/programLabels';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CoverBody } from '#/components/body-map/CoverBody';
import { FramedCover, hasCover } from '#/components/poster/FramedCover';
import { spacing } from '#/components/type/tokens';
import { useDerivedMuscleUsage } from '#/features/training/workout-summary/useDerivedMuscleUsage';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PageCover } from '#/shell/chrome/PageCover';
import { HeroStat } from './HeroStat';

const PICTURE_WIDTH = 1200;

interface ProgramHeroProps {
  program: WorkoutProgram | undefined;
  height: number;
  isPane: boolean;
  actions: ReactNode;
}

/** The cover with the program's name and what it comes to. */
export function ProgramHero({ program, ...page }: ProgramHeroProps) {
  const { t } = useLocalization();
  const workouts = getOrderedProgramDays(program).filter(({ day }) => isWorkoutProgramDay(day)).length;
  const cover = program?.programBackgroundImage;
  const isBare = Boolean(program?.programWeeks?.length) && !hasCover(cover);
  const firstWeek = program?.programWeeks?.[0]?.workoutProgramDays ?? [];
  const muscles = useDerivedMuscleUsage(
    firstWeek.flatMap(({ workoutData }) => workoutData ?? []),
    isBare,
  );
  const weeks = program?.totalWeeks ?? program?.programWeeks?.length ?? 0;
  const level = getVisibleProgramExperienceLevelShort(program?.programExperienceLevel);
  const author = program?.creatorProfile?.displayName ?? program?.creatorProfile?.userName;
  return (
    <PageCover
      {...page}
      kind={t('Program')}
      line={author ? t('By {author}', { author }) : undefined}
      title={program?.programTitle || t('Program')}
      picture={
        isBare ? (
          <CoverBody muscles={muscles} isPane={page.isPane} />
        ) : (
          <FramedCover
            image={cover}
            frame="detailHeader"
            pixels={PICTURE_WIDTH}
            style={StyleSheet.absoluteFill}
          />
        )
      }
    >
      <View style={styles.stats}>
        {weeks > 0 && <HeroStat label={t('Weeks')} value={String(weeks)} />}
        {workouts > 0 && <HeroStat label={t('Workouts')} value={String(workouts)} />}
        {level && <HeroStat label={t('Level')} value={t(level)} />}
      </View>
    </PageCover>
  );
}

const styles = StyleSheet.create({
  stats: { flexDirection: 'row', gap: spacing.xl, marginTop: spacing.sm },
});
