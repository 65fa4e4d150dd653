import { ACTIVITY, ACTIVITY_ORDER } from '@corvanta/shared/src/food/nutrition-target/energyNeeds';
import { proposedGoalKg, whyNotLose } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import type { ReactNode } from 'react';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { NoLossNote } from '#/features/food/targets/NoLossNote';
import { GoalMorphHero } from '../../kit/GoalMorphHero';
import { FITNESS_GOAL_ART } from '../../pictures/goalPictures.table';
import type { NutritionStepId } from '../nutritionSteps';
import {
  ACTIVITY_GLYPHS,
  ADDITIONAL_GOALS,
  EAT_PLACES,
  REMINDERS,
  WATER,
  WEIGHT_GOALS,
} from '../nutritionTexts.table';
import { AvoidancesStep } from './AvoidancesStep';
import { BodyStep } from './BodyStep';
import { ChoiceCards } from './ChoiceCards';
import { DietStep } from './DietStep';
import { EatingHoursStep } from './EatingHoursStep';
import { FastingStep } from './FastingStep';
import { GoalWeightStep } from './GoalWeightStep';
import { MacrosStep } from './MacrosStep';
import { MealsStep } from './MealsStep';
import { PaceStep } from './PaceStep';
import { PersonalizingPlanLoader } from './PersonalizingPlanLoader';
import { type StepContext, toggled } from './stepContext';
import { SummaryStep } from './SummaryStep';

const ACTIVITIES = ACTIVITY_ORDER.map((key) => ({
  key,
  glyph: ACTIVITY_GLYPHS[key],
  label: ACTIVITY[key].label,
  detail: ACTIVITY[key].hint,
}));

/** What each direction of the weight looks like. */
const GOAL_PICTURES = { LOSE: 'Lose fat', MAINTAIN: 'Maintain health', GAIN: 'Gain weight' } as const;

/** The answers to a question. */
export function renderNutritionStep(step: NutritionStepId, context: StepContext): ReactNode {
  const { f, a, update } = context;
  switch (step) {
    case 'body':
      return <BodyStep {...context} />;
    case 'activity':
      return (
        <ChoiceCards
          choices={ACTIVITIES}
          selected={[f.activity]}
          onPress={(activity) => f.change({ activity })}
        />
      );
    case 'mainGoal':
      return (
        <>
          <GoalMorphHero
            artKey={f.goal}
            art={FITNESS_GOAL_ART[mascotFor(f.sex)][GOAL_PICTURES[f.goal]] ?? null}
          />
          <ChoiceCards
            choices={WEIGHT_GOALS.filter(({ key }) => key !== 'LOSE' || !whyNotLose(f))}
            selected={[f.goal]}
            onPress={(goal) => f.change({ goalWeightKg: proposedGoalKg(f, goal) })}
          />
          <NoLossNote person={f} />
        </>
      );
    case 'goalWeight':
      return <GoalWeightStep {...context} />;
    case 'pace':
      return <PaceStep {...context} />;
    case 'macros':
      return <MacrosStep {...context} />;
    case 'additionalGoals':
      return (
        <ChoiceCards
          multiple
          choices={ADDITIONAL_GOALS}
          selected={a.additionalGoals}
          onPress={(goal) => update({ additionalGoals: toggled(a.additionalGoals, goal) })}
        />
      );
    case 'meals':
      return <MealsStep {...context} />;
    case 'eatingHours':
      return <EatingHoursStep {...context} />;
    case 'fasting':
      return <FastingStep {...context} />;
    case 'fastingNotify':
      return (
        <ChoiceCards
          choices={REMINDERS}
          selected={[a.fastingNotify]}
          onPress={(fastingNotify) => update({ fastingNotify })}
        />
      );
    case 'eatPlaces':
      return (
        <ChoiceCards
          multiple
          choices={EAT_PLACES}
          selected={a.eatPlaces}
          onPress={(place) => update({ eatPlaces: toggled(a.eatPlaces, place) })}
        />
      );
    case 'diet':
      return <DietStep {...context} />;
    case 'avoidances':
      return <AvoidancesStep {...context} />;
    case 'water':
      return (
        <ChoiceCards
          choices={WATER}
          selected={a.water === null ? [] : [a.water]}
          onPress={(water) => update({ water })}
        />
      );
    case 'personalizing':
      return (
        <PersonalizingPlanLoader
          onDone={() => {
            update({ personalizingSeen: true });
            context.advance();
          }}
        />
      );
    case 'summary':
      return <SummaryStep {...context} />;
  }
}
