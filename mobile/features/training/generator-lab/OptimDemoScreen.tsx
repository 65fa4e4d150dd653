import { phrase } from '@corvanta/shared/src/localization/phrase';
import { defaultOptimDemoInputs } from '@corvanta/shared/src/training/optim/defaultInputs';
import { collectEquipmentCodes } from '@corvanta/shared/src/training/optim/equipmentChoice';
import { generateOptimDemo } from '@corvanta/shared/src/training/optim/generateOptimDemo';
import type { WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { OptimDemoResult } from '@corvanta/shared/src/training/optim/types';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
} from '@corvanta/shared/src/training/optim/workoutFromOptim';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { EntriesHolderContext } from '#/features/training/active-workout/EntriesHolder';
import { MadeExercises } from '#/features/training/made-workout/MadeExercises';
import { StepPage } from '#/features/training/made-workout/StepPage';
import { createPlanHolder } from '#/features/training/workout-editor/createPlanHolder';
import { useHeavyTask } from '#/hooks/useHeavyTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LabScreen } from './LabScreen';
import { useLabContext } from './useLabContext';
import { DataTab } from './tabs/DataTab';
import { InputsTab } from './tabs/InputsTab';
import { TraceTab } from './tabs/TraceTab';

/** Runs the generator with any inputs, and shows how it decides. */
export const OptimDemoScreen = () => (
  <LabScreen title={phrase('Optim lab')}>{(sources) => <Lab sources={sources} />}</LabScreen>
);

type Tab = 'inputs' | 'workout' | 'trace' | 'data';

function Lab({ sources }: { sources: WorkoutSources }) {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  const { privateMeta, measurementSystem, context } = useLabContext(sources);
  const [tab, setTab] = useState<Tab>('inputs');
  const [inputs, setInputs] = useState(() => ({
    ...defaultOptimDemoInputs({
      experience: privateMeta?.experienceLevel ?? null,
      fitnessGoals: privateMeta?.fitnessGoals ?? null,
      equipmentCodes: collectEquipmentCodes(sources.exercises),
      executableLoads: true,
    }),
    executableLoadMeasurementSystem: measurementSystem,
  }));
  const [result, setResult] = useState<OptimDemoResult | null>(null);
  const { isBusy, start } = useHeavyTask(() => {
    setResult(generateOptimDemo(inputs, context));
    setTab('workout');
  });
  const holder = useMemo(
    () =>
      result &&
      createPlanHolder(buildWorkoutDataFromOptim(result, buildCatalogByCode(sources.exercises)).workoutData),
    [result, sources],
  );
  return (
    <>
      <View style={styles.tabs}>
        <SegmentedControl
          items={[
            { value: 'inputs', label: t('Inputs') },
            { value: 'workout', label: t('Workout') },
            { value: 'trace', label: t('Trace') },
            { value: 'data', label: t('Data') },
          ]}
          value={tab}
          onChange={(chosen) => setTab(chosen as Tab)}
        />
      </View>
      <StepPage footer={<Button size="lg" title={t('Generate')} loading={isBusy} onPress={start} />}>
        {tab === 'inputs' && (
          <InputsTab
            inputs={inputs}
            exercises={sources.exercises}
            onChange={(change) => setInputs((now) => ({ ...now, ...change }))}
          />
        )}
        {tab === 'workout' && holder && (
          <EntriesHolderContext value={holder}>
            <MadeExercises insights={{}} />
          </EntriesHolderContext>
        )}
        {tab === 'workout' && !holder && <Text>{t('Generate a workout to see it.')}</Text>}
        {tab === 'trace' && result && <TraceTab {...{ inputs, context, result, showAlert }} />}
        {tab === 'trace' && !result && <Text>{t('Generate a workout to inspect its trace.')}</Text>}
        {tab === 'data' && <DataTab context={context} result={result} />}
      </StepPage>
      <AlertDialog {...alertProps} />
    </>
  );
}

const styles = StyleSheet.create({ tabs: { ...pageColumn, paddingVertical: spacing.sm } });
