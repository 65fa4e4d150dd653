import { inEnglish, phrase } from '@corvanta/shared/src/localization/phrase';
import { defaultOptimDemoInputs } from '@corvanta/shared/src/training/optim/defaultInputs';
import {
  collectEquipmentCodes,
  resolveViradEquipmentCodes,
} from '@corvanta/shared/src/training/optim/equipmentChoice';
import { generateOptimDemo } from '@corvanta/shared/src/training/optim/generateOptimDemo';
import { type OptimGoal, optimGoalFromFitnessGoals } from '@corvanta/shared/src/training/progression/goals';
import type { WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
  generateOptimWorkoutTitle,
  OPTIM_GOAL_SET_SHAPES,
} from '@corvanta/shared/src/training/optim/workoutFromOptim';
import type { GymChoice } from '@corvanta/shared/src/training/optim/workoutWishes';
import { useState } from 'react';
import { ErrorState } from '#/components/feedback/ErrorState';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Section } from '#/components/rows/Section';
import { type EntriesHolder, EntriesHolderContext } from '#/features/training/active-workout/EntriesHolder';
import { MadeExercises } from '#/features/training/made-workout/MadeExercises';
import { StepPage } from '#/features/training/made-workout/StepPage';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { createPlanHolder } from '#/features/training/workout-editor/createPlanHolder';
import { useHeavyTask } from '#/hooks/useHeavyTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { announce } from '#/platform/accessibility/accessibility';
import { playNotification } from '#/platform/haptics/haptics';
import { MetricSlider } from './blocks/MetricSlider';
import { BucketGrid } from './config/BucketGrid';
import { OptionCards } from './config/OptionCards';
import { LabScreen } from './LabScreen';
import { useLabContext } from './useLabContext';

const GOALS = [
  {
    value: 'strength',
    icon: 'barbell-outline',
    label: phrase('Strength'),
    detail: OPTIM_GOAL_SET_SHAPES.strength,
  },
  {
    value: 'bodybuilding',
    icon: 'body-outline',
    label: phrase('Muscle'),
    detail: OPTIM_GOAL_SET_SHAPES.bodybuilding,
  },
  {
    value: 'general',
    icon: 'fitness-outline',
    label: phrase('Fitness'),
    detail: OPTIM_GOAL_SET_SHAPES.general,
  },
  {
    value: 'muscleTone',
    icon: 'flash-outline',
    label: phrase('Tone'),
    detail: OPTIM_GOAL_SET_SHAPES.muscleTone,
  },
] as const;
const PLACES = [
  {
    value: 'gym',
    icon: 'business-outline',
    label: phrase('Gym'),
    detail: phrase('Everything that exercises need.'),
  },
  {
    value: 'home',
    icon: 'home-outline',
    label: phrase('Home gym'),
    detail: phrase('What fits in a living room.'),
  },
  {
    value: 'dumbbells',
    icon: 'barbell-outline',
    label: phrase('Two dumbbells'),
    detail: phrase('And a mat.'),
  },
  { value: 'bodyweight', icon: 'body-outline', label: phrase('Nothing'), detail: phrase('Only you.') },
] as const;

/** The generator without the product's rules, by muscle. */
export const OptimConfigScreen = () => (
  <LabScreen title={phrase('Optim configuration')}>
    {(sources) => <Configuration sources={sources} />}
  </LabScreen>
);

interface Made {
  title: string;
  holder: EntriesHolder;
  missingCatalogCodes: string[];
  minutes: number;
}

function Configuration({ sources }: { sources: WorkoutSources }) {
  const { t } = useLocalization();
  const wishes = useExternalStore(workoutWishes);
  const [buckets, setBuckets] = useState<readonly MuscleBucket[]>([]);
  const [seed, setSeed] = useState(1);
  const [made, setMade] = useState<Made | null>(null);
  const [hasFailed, setFailed] = useState(false);
  /** Stays for the workouts that are made after it. */
  const [title, setTitle] = useState('');
  const change = (wish: Partial<typeof wishes>) => workoutWishes.update((now) => ({ ...now, ...wish }));
  const { privateMeta, measurementSystem, context } = useLabContext(sources);
  const goal = wishes.goal ?? optimGoalFromFitnessGoals(privateMeta?.fitnessGoals);

  const generate = (): Made => {
    const { exercises } = sources;
    const equipmentCodes = resolveViradEquipmentCodes({
      gymChoice: wishes.gymChoice,
      allEquipment: collectEquipmentCodes(exercises),
      customEquipmentCodes: wishes.customEquipment,
      gymEquipmentCodes: wishes.gymEquipment ?? [],
    });
    const usual = defaultOptimDemoInputs({
      experience: privateMeta?.experienceLevel ?? null,
      fitnessGoals: privateMeta?.fitnessGoals ?? null,
      equipmentCodes,
      executableLoads: true,
    });
    const inputs = {
      ...usual,
      seed,
      durationMinutes: wishes.durationMinutes,
      goal,
      executableLoadMeasurementSystem: measurementSystem,
      bodyweightOnly: wishes.gymChoice === 'bodyweight',
      selectedMuscleBuckets: buckets,
    };
    const result = generateOptimDemo(inputs, context);
    const { workoutData, missingCatalogCodes } = buildWorkoutDataFromOptim(
      result,
      buildCatalogByCode(exercises),
    );
    return {
      title: generateOptimWorkoutTitle(result, inEnglish),
      holder: createPlanHolder(workoutData),
      missingCatalogCodes,
      minutes: Math.round(result.durationEstimate?.projectedMinutes ?? wishes.durationMinutes),
    };
  };
  const { isBusy, start } = useHeavyTask(() => {
    try {
      const next = generate();
      const count = next.holder.getSnapshot().length;
      setMade(next);
      setFailed(false);
      playNotification(count > 0 ? 'success' : 'warning');
      announce(
        count > 0
          ? t('Workout ready: {count} exercises, about {minutes} minutes', { count, minutes: next.minutes })
          : t('No exercises matched. Adjust your setup and try again.'),
      );
    } catch (error) {
      reporter.captureException(error, { tags: { feature: 'generator-lab' } });
      setFailed(true);
      playNotification('error');
    }
  });
  const another = () => {
    setSeed(seed + 1);
    start();
  };

  if (made) {
    return (
      <StepPage
        footer={
          <>
            <Button variant="secondary" title={t('Back to the setup')} onPress={() => setMade(null)} />
            <Button size="lg" title={t('Another one')} loading={isBusy} onPress={another} />
          </>
        }
      >
        {hasFailed && <ErrorState onRetry={start} />}
        <FormInput label={t('Title')} placeholder={made.title} value={title} onChangeText={setTitle} />
        <Section title={title.trim() || made.title} detail={made.missingCatalogCodes.join(', ')}>
          <EntriesHolderContext value={made.holder}>
            <MadeExercises insights={{}} />
          </EntriesHolderContext>
        </Section>
      </StepPage>
    );
  }
  return (
    <StepPage footer={<Button size="lg" title={t('Generate')} loading={isBusy} onPress={start} />}>
      {hasFailed && <ErrorState onRetry={start} />}
      <Section title={t('Goal')}>
        <OptionCards<OptimGoal>
          options={GOALS}
          value={goal}
          onChange={(chosen) => change({ goal: chosen })}
        />
      </Section>
      <Section title={t('What you have')}>
        <OptionCards<GymChoice>
          options={PLACES}
          value={wishes.gymChoice}
          onChange={(gymChoice) => change({ gymChoice })}
        />
      </Section>
      <Section title={t('Muscles')} detail={t('None means whatever has rested.')}>
        <BucketGrid
          selected={buckets}
          onToggle={(bucket) =>
            setBuckets(
              buckets.includes(bucket) ? buckets.filter((one) => one !== bucket) : [...buckets, bucket],
            )
          }
        />
      </Section>
      <MetricSlider
        label={t('Minutes')}
        value={wishes.durationMinutes}
        min={10}
        max={120}
        step={5}
        onChange={(durationMinutes) => change({ durationMinutes })}
      />
    </StepPage>
  );
}
