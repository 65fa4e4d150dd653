import { startTransition, useEffect, useMemo, useState } from 'react';
import { observeLocalMealPlans, type StoredMealPlan } from '#/db/nutrition/mealPlans';
import { useLocalRecords } from '../../diary/useLocalRecords';
import { editedPlans, newestPlan } from './mealPlanStore';

const NONE: StoredMealPlan[] = [];

/** The person's plans, with what was just changed. The one that they follow comes first. */
export function useMealPlans() {
  const live = useMemo(() => observeLocalMealPlans(), []);
  const { value: stored, ready } = useLocalRecords(live, NONE, '[useMealPlans] plans could not be read');
  const edited = useEditsLater();
  const plans = useMemo(
    () =>
      stored
        .map(({ plan, isReadOnly }) => ({ plan: newestPlan(plan, edited), isReadOnly }))
        .toSorted((a, b) => Number(b.plan.isActive) - Number(a.plan.isActive)),
    [edited, stored],
  );
  return { plans, ready };
}

/** The open plan shows a change at once. What tells of whole plans takes longer to draw, and follows. */
function useEditsLater() {
  const [edited, setEdited] = useState(editedPlans.getSnapshot);
  useEffect(() => {
    const follow = () => startTransition(() => setEdited(editedPlans.getSnapshot()));
    follow();
    return editedPlans.subscribe(follow);
  }, []);
  return edited;
}
