import { toReadableCode } from '@corvanta/shared/src/training/exercises/toReadableCode';
import { exerciseName as toPhrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import {
  getCountableWorkoutExercises,
  getExerciseListAdditionalData,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
import { useExercisesByCode } from '#/hooks/records/useExercisesByCode';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CueFormProps {
  cue: VideoCue;
  /** Where the video stands. Null where none plays. */
  getPosition: (() => number) | null;
  onChange: (cue: VideoCue) => void;
  onRemove: () => void;
}

const TIMES = [
  { field: 'startSeconds', label: phrase('Work from') },
  { field: 'endSeconds', label: phrase('Work to') },
  { field: 'restEndSeconds', label: phrase('Rest to') },
] as const;

const SIDES = [
  { value: 'left', label: phrase('Left') },
  { value: 'both', label: phrase('Both sides') },
  { value: 'right', label: phrase('Right') },
] as const;

/** What one cue says. A time is typed in seconds, or taken from the video. */
export function CueForm({ cue, getPosition, onChange, onRemove }: CueFormProps) {
  const { t } = useLocalization();
  const exercises = useShownExercises();
  return (
    <View style={styles.form}>
      <View style={styles.chips}>
        <ChipScroll>
          {exercises.map(({ exerciseName, exerciseCode }, index) => (
            <Chip
              key={index}
              label={exerciseName}
              active={exerciseCode === cue.exerciseCode}
              onPress={() => onChange({ ...cue, exerciseName, exerciseCode })}
            />
          ))}
        </ChipScroll>
      </View>
      <FormInput
        label={t('Exercise')}
        value={cue.exerciseName}
        maxLength={220}
        onChangeText={(exerciseName) => onChange({ ...cue, exerciseName })}
      />
      <SegmentedControl
        value={cue.side ?? 'both'}
        onChange={(side) => onChange({ ...cue, side: SIDES.find(({ value }) => value === side)?.value })}
        items={SIDES.map(({ value, label }) => ({ value, label: t(label) }))}
      />
      <View style={styles.times}>
        {TIMES.map(({ field, label }) => (
          <View key={field} style={styles.time}>
            <SecondsInput
              label={t(label)}
              seconds={cue[field]}
              onChange={(seconds) => onChange({ ...cue, [field]: seconds })}
            />
            {getPosition && (
              <Button
                variant="secondary"
                title={t('Now')}
                onPress={() => onChange({ ...cue, [field]: Math.round(getPosition() * 10) / 10 })}
              />
            )}
          </View>
        ))}
      </View>
      <FormInput
        label={t('Instruction')}
        value={cue.instruction ?? ''}
        maxLength={400}
        onChangeText={(instruction) => onChange({ ...cue, instruction: instruction || undefined })}
      />
      <Button variant="secondary" icon="trash-outline" title={t('Remove this exercise')} onPress={onRemove} />
    </View>
  );
}

/** The workout's exercises, with each one of a choice: whoever trains along ticks the one that they have picked. */
function useShownExercises(): Pick<VideoCue, 'exerciseName' | 'exerciseCode'>[] {
  const { t } = useLocalization();
  const entries = useWorkoutEntries(getCountableWorkoutExercises);
  const choices = entries.map((entry) =>
    getExerciseListAdditionalData(entry)?.exerciseListOptions.map(({ exerciseCode }) => exerciseCode),
  );
  const known = useExercisesByCode(choices.flatMap((codes) => codes ?? []));
  return entries.flatMap((entry, index) => {
    const toChoice = (exerciseCode: string) => {
      const name = known.get(normalizeCode(exerciseCode))?.exerciseName ?? toReadableCode(exerciseCode);
      return { exerciseCode, exerciseName: t(toPhrase(name)) };
    };
    return (
      choices[index]?.map(toChoice) ?? {
        exerciseCode: entry.exerciseCode ?? undefined,
        exerciseName: getExerciseDisplayName(entry, t),
      }
    );
  });
}

interface SecondsInputProps {
  label: string;
  seconds: number;
  onChange: (seconds: number) => void;
}

/** Keeps what is typed until it is another number. */
function SecondsInput({ label, seconds, onChange }: SecondsInputProps) {
  const [typed, setTyped] = useState(Number.isFinite(seconds) ? String(seconds) : '');
  const isTyped = Object.is(toSeconds(typed), seconds);
  return (
    <FormInput
      label={label}
      keyboardType="decimal-pad"
      maxLength={7}
      value={isTyped ? typed : String(seconds)}
      onChangeText={(text) => {
        setTyped(text);
        onChange(toSeconds(text));
      }}
    />
  );
}

const toSeconds = (text: string) => readNumber(text.replace(',', '.')) ?? Number.NaN;

const styles = StyleSheet.create({
  form: { gap: spacing.md, paddingBottom: spacing.lg },
  chips: { marginHorizontal: -spacing.lg },
  times: { flexDirection: 'row', gap: spacing.sm },
  time: { flex: 1, gap: spacing.sm },
});
