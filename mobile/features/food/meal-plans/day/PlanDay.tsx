import type { Eater } from '@corvanta/shared/src/food/diets/refusedIn';
import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { dayTotals, targetsForDay } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { memo } from 'react';
import { DayNote } from './DayNote';
import { useOpenPlan } from '../PlanContext';
import { MacroTargetPanel } from './MacroTargetPanel';
import { type MealActions, PlanMealCard } from './PlanMealCard';

interface PlanDayProps {
  dayIndex: number;
  ownTargets: PlanTargets;
  eater: Eater;
  /** Absent while the plan can't be changed. */
  actions: MealActions | undefined;
  onEditNote: (() => void) | undefined;
}

/** What there is to eat on a day, and what it comes to. It shows a change before the rest of the page does. */
export const PlanDay = memo(function PlanDay({
  dayIndex,
  ownTargets,
  eater,
  actions,
  onEditNote,
}: PlanDayProps) {
  const { plan } = useOpenPlan();
  const day = plan.days[dayIndex];
  return (
    <>
      {day && (
        <MacroTargetPanel
          totals={dayTotals(day, plan.library)}
          targets={targetsForDay(plan, day) ?? ownTargets}
        />
      )}
      <DayNote label={day?.label} notes={day?.notes} onEdit={onEditNote} />
      {day?.meals.map((meal) => (
        <PlanMealCard key={meal.id} meal={meal} library={plan.library} eater={eater} actions={actions} />
      ))}
    </>
  );
});
