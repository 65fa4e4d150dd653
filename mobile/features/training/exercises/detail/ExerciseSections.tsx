import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EquipmentList } from './EquipmentList';
import { ExerciseProgress } from './ExerciseProgress';
import { HowToSteps } from './HowToSteps';
import { MuscleGroupSvgList } from './MuscleGroupSvgList';
import { RelatedExerciseRow } from './RelatedExerciseRow';

interface ExerciseSectionsProps {
  exercise: Exercise;
  related: readonly ExerciseListItem[];
  onOpen: (exercise: ExerciseListItem) => void;
}

const MOST_RELATED = 8;

/** The sections of an exercise's page. Those without content are left out. */
export function ExerciseSections({ exercise, related, onOpen }: ExerciseSectionsProps) {
  const { t } = useLocalization();
  const { exerciseInstructions, exerciseMuscles, exerciseEquipment } = exercise;
  return (
    <>
      <ExerciseProgress
        exerciseCode={exercise.exerciseCode}
        measurementCodes={exercise.exerciseMeasurements ?? []}
      />
      {exerciseMuscles && exerciseMuscles.length > 0 && (
        <Section title={t('Muscles')}>
          <Card>
            <MuscleGroupSvgList muscles={exerciseMuscles} />
          </Card>
        </Section>
      )}
      {exerciseInstructions && exerciseInstructions.length > 0 && (
        <Section title={t('How to do it')}>
          <HowToSteps exerciseCode={exercise.exerciseCode} instructions={exerciseInstructions} />
        </Section>
      )}
      {exerciseEquipment && (
        <Section title={t('Equipment')}>
          <EquipmentList equipment={exerciseEquipment} />
        </Section>
      )}
      {related.length > 0 && (
        <Section title={t('Related exercises')}>
          <View style={styles.related}>
            {related.slice(0, MOST_RELATED).map((other) => (
              <RelatedExerciseRow key={other.exerciseCode} exercise={other} onPress={() => onOpen(other)} />
            ))}
          </View>
        </Section>
      )}
    </>
  );
}

const styles = StyleSheet.create({ related: { gap: spacing.md } });
