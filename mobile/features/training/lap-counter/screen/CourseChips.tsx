import { formatCourseDistance, YARDS_TO_METERS } from '@corvanta/shared/src/training/laps/courses';
import { readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { addCourse, chooseCourse, coursesFor, lapCourses } from '../lapCourses';

/** How long a lap is. */
export function CourseChips() {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { chosenMeters, own } = useExternalStore(lapCourses);
  const [isAdding, setIsAdding] = useState(false);
  return (
    <View>
      <ChipScroll>
        <Chip label={t('Time only')} active={chosenMeters === null} onPress={() => chooseCourse(null)} />
        {coursesFor(measurementSystem, own).map(({ name, meters }) => (
          <Chip
            key={`${name}-${meters}`}
            label={name ?? formatCourseDistance(meters, measurementSystem)}
            active={meters === chosenMeters}
            onPress={() => chooseCourse(meters)}
          />
        ))}
        <Chip icon="add" label={t('Other')} onPress={() => setIsAdding(true)} />
      </ChipScroll>
      <BottomSheet
        visible={isAdding}
        onClose={() => setIsAdding(false)}
        title={t('Length of a lap')}
        keyboardAvoiding
      >
        <CourseForm onDone={() => setIsAdding(false)} />
      </BottomSheet>
    </View>
  );
}

function CourseForm({ onDone }: { onDone: () => void }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const [length, setLength] = useState('');
  const [name, setName] = useState('');
  const isImperial = measurementSystem === 'imperial';
  const meters = (readNumber(length.replace(',', '.')) ?? 0) * (isImperial ? YARDS_TO_METERS : 1);
  const save = () => {
    addCourse({ meters, ...(name.trim() && { name: name.trim() }) });
    onDone();
  };
  return (
    <View style={styles.form}>
      <FormInput
        label={isImperial ? t('Yards') : t('Metres')}
        value={length}
        onChangeText={setLength}
        keyboardType="decimal-pad"
        maxLength={7}
        autoFocus
      />
      <FormInput
        label={t('Name')}
        placeholder={t('Course {length}', { length: formatCourseDistance(meters, measurementSystem) })}
        value={name}
        onChangeText={setName}
      />
      <Button size="lg" title={t('Save')} disabled={meters <= 0} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { paddingHorizontal: spacing.lg, gap: spacing.lg } });
