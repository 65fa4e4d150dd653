import { NavigationContainer } from '@react-navigation/native';
import { getWorkoutMeasurementSchema } from '@corvanta/shared/src/training/measurements/measurementSchema';
import { getBestSet } from '@corvanta/shared/src/training/workout/sets/setScore';
import { takeUpEntries } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SamplePage } from '#/components/testing/SamplePage';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import {
  type ExerciseEditor,
  ExerciseEditorProvider,
} from '#/features/training/active-workout/ExerciseEditor';
import { useEntry, useEntryKeys } from '#/features/training/active-workout/WorkoutEntries';
import { workoutEditor } from '#/features/training/active-workout/workoutEditor';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { useKeyboardAwareScroll } from '#/components/amount-keyboard/useKeyboardAwareScroll';
import { ReadOnlySetTable } from '../ReadOnlySetTable';
import { hasSpecialCard, SpecialWorkoutDataCard } from '../SpecialWorkoutDataCard';
import { WorkoutExerciseCard, type WorkoutExerciseCardProps } from '../WorkoutExerciseCard';
import { LONG_ENTRIES, SAMPLE_ENTRIES } from './sampleEntries';

const wanted = new URLSearchParams(globalThis.location.search);

/**
 * The set table and its keyboard apart from the app, for tests and for looking at:
 * `?themeMode=dark&system=imperial&workout=long&view=finished`.
 */
export const SetTablePage = () => (
  <SamplePage>
    <NavigationContainer>
      <CorvantaKeyboardProvider>
        <Cards system={wanted.get('system') === 'imperial' ? 'imperial' : 'metric'} />
        <CorvantaKeyboard />
      </CorvantaKeyboardProvider>
    </NavigationContainer>
  </SamplePage>
);

function Cards({ system }: { system: 'metric' | 'imperial' }) {
  const { background } = useThemeColors();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll } = useKeyboardAwareScroll(scroll);
  const handlers = useRef<ExerciseEditor>({ ...workoutEditor, handleReplaceExercise: () => {} });
  const entryKeys = useEntryKeys();
  return (
    <ExerciseEditorProvider handlersRef={handlers}>
      <ScrollView
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={32}
        style={[styles.fill, { backgroundColor: background }]}
        contentContainerStyle={styles.cards}
      >
        {entryKeys.map((entryKey, index) => (
          <View key={entryKey} testID={`card-${index}`}>
            <EntryCard
              entryKey={entryKey}
              measurementSystem={system}
              effortScale={system === 'imperial' ? 'RIR' : 'RPE'}
              keyboardGroupOrder={index}
              isFirst={index === 0}
              isLast={index === entryKeys.length - 1}
            />
          </View>
        ))}
        <KeyboardSpacer />
      </ScrollView>
    </ExerciseEditorProvider>
  );
}

function EntryCard(props: WorkoutExerciseCardProps) {
  const entry = useEntry(props.entryKey);
  if (!entry) return null;
  if (hasSpecialCard(entry)) return <SpecialWorkoutDataCard workoutData={entry} />;
  if (wanted.get('view') !== 'finished') return <WorkoutExerciseCard {...props} />;
  return (
    <ReadOnlySetTable
      entry={entry}
      codes={getWorkoutMeasurementSchema(entry).map((column) => column.measurementCode)}
      measurementSystem={props.measurementSystem}
      bestSet={getBestSet(entry.exerciseData)}
    />
  );
}

export function openSampleWorkout() {
  const isLong = wanted.get('workout') === 'long';
  let lastKey = 0;
  const workoutData = takeUpEntries(isLong ? LONG_ENTRIES : SAMPLE_ENTRIES, () => `entry-${++lastKey}`);
  activeWorkoutStore.set({ workoutId: 'sample', workoutType: 'Log', workoutData });
}

const styles = StyleSheet.create({ fill: { flex: 1 }, cards: { padding: spacing.md, gap: spacing.md } });
