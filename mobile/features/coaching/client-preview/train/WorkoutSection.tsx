import { resolveClientProgramCard } from '@corvanta/shared/src/coaching/preview/clientProgramCard';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { timeOffRangeLine } from '#/features/training/programs/timeOffTexts';
import { ExerciseList } from '#/features/training/workout-detail/ExerciseList';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EmptyCard } from '../PreviewParts';

/** What the client trains next, exercise by exercise. */
export function WorkoutSection({ preview }: { preview: CoachingClientPreview }) {
  const { t, language } = useLocalization();
  const model = resolveClientProgramCard(preview, preview.detail.assignments, preview.day);
  if (!model) return <EmptyCard text={t('No program yet.')} />;
  const { timeOff, nextWorkout, positionLabel, progress } = model;
  const program = progress.workoutProgram?.programTitle || t('Program');
  if (timeOff) {
    return (
      <Card style={styles.row}>
        <Icon name="umbrella-outline" size={28} color="textSecondary" />
        <View style={styles.texts}>
          <Text variant="h4">{timeOff.title || t('Time off')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {timeOffRangeLine(timeOff, t, language)}
          </Text>
        </View>
      </Card>
    );
  }
  if (!nextWorkout) return <EmptyCard text={t('{program} is finished.', { program })} />;
  return (
    <>
      <View style={styles.head}>
        <Text variant="bodySmall" color="textSecondary">
          {[program, positionLabel && t(positionLabel)].filter(Boolean).join(' · ')}
        </Text>
        <Text variant="h2">{nextWorkout.workoutTitle || t('Next workout')}</Text>
        {nextWorkout.workoutDescription ? (
          <Text color="textSecondary">{nextWorkout.workoutDescription}</Text>
        ) : null}
      </View>
      <ExerciseList workout={nextWorkout} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  head: { gap: 2 },
});
