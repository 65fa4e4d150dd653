import { getOrderedProgramDays, isWorkoutProgramDay } from '@corvanta/shared/src/programs/programDays';
import { getVisibleProgramExperienceLevelShort } from '@corvanta/shared/src/programs/programLabels';
import type { WorkoutProgram } from '@corvanta/shared/src/programs/WorkoutProgram';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { FramedCover } from '#/components/poster/FramedCover';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { HeroStat } from './HeroStat';

const PICTURE_WIDTH = 1200;

interface ProgramHeroProps {
  program: WorkoutProgram | undefined;
  height: number;
}

/** The cover with the program's name and what it comes to. */
export function ProgramHero({ program, height }: ProgramHeroProps) {
  const { t } = useLocalization();
  const workouts = getOrderedProgramDays(program).filter(({ day }) => isWorkoutProgramDay(day)).length;
  const weeks = program?.totalWeeks ?? program?.programWeeks?.length ?? 0;
  const level = getVisibleProgramExperienceLevelShort(program?.programExperienceLevel);
  const author = program?.creatorProfile?.displayName ?? program?.creatorProfile?.userName;
  return (
    <View style={[styles.hero, { height }]}>
      <FramedCover
        image={program?.programBackgroundImage}
        frame="detailHeader"
        pixels={PICTURE_WIDTH}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={SHADE} locations={[0, 0.35, 0.55, 1]} style={styles.shade} />
      <View style={styles.texts}>
        {author ? (
          <Text variant="label" color="textOnImage">
            {t('By {author}', { author })}
          </Text>
        ) : null}
        <Text variant="h1" color="textOnImage" numberOfLines={3}>
          {program?.programTitle || t('Program')}
        </Text>
        <View style={styles.stats}>
          {weeks > 0 && <HeroStat label={t('Weeks')} value={String(weeks)} />}
          {workouts > 0 && <HeroStat label={t('Workouts')} value={String(workouts)} />}
          {level && <HeroStat label={t('Level')} value={t(level)} />}
        </View>
      </View>
    </View>
  );
}

/** Keeps the white buttons above and the texts below readable over bright pictures. */
const SHADE = ['rgba(0,0,0,0.45)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.15)', 'rgba(0,0,0,0.82)'] as const;

const styles = StyleSheet.create({
  hero: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#1d2026' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  texts: { ...pageColumn, paddingBottom: spacing.lg, gap: spacing.xs },
  stats: { flexDirection: 'row', gap: spacing.xl, marginTop: spacing.sm },
});
