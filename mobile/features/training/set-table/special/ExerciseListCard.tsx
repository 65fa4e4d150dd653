import { getExerciseListAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExerciseChoices } from '../menu/ExerciseChoices';
import { SpecialCardFrame, type SpecialCardProps } from './SpecialCardFrame';

/** Asks which exercise of a list is to be done. */
export function ExerciseListCard(props: SpecialCardProps) {
  const { t } = useLocalization();
  const name = getExerciseListAdditionalData(props.workoutData)?.exerciseListName?.trim();
  return (
    <SpecialCardFrame {...props} icon="list" title={name || t('Choose an exercise')}>
      <ExerciseChoices entryKey={getWorkoutEntryKey(props.workoutData)} />
    </SpecialCardFrame>
  );
}
