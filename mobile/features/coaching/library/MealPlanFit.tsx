import { getCoachingClientProfile } from '@corvanta/shared/src/api/client/getCoachingClientProfile.generated';
import { getMealPlan } from '@corvanta/shared/src/api/client/getMealPlan.generated';
import { getPublicMealPlan } from '@corvanta/shared/src/api/client/getPublicMealPlan.generated';
import { eaterOf } from '@corvanta/shared/src/coaching/client/eaterOf';
import type { CoachingClient } from '@corvanta/shared/src/coaching/CoachingRecords';
import { refusedInPlan } from '@corvanta/shared/src/food/meal-plans/planEater';
import { Fragment } from 'react';
import useSWR from 'swr';
import { UnknownFoodsLine } from '#/features/food/eater/UnknownFoodsLine';
import { PlainNote } from '#/features/food/targets/PlainNote';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MealPlanFitProps {
  planId: string;
  clients: readonly CoachingClient[];
}

/** One of the coach's own, or one that everybody may use. */
const readPlan = async (planId: string) =>
  (await getMealPlan('me', planId).catch(() => getPublicMealPlan(planId))).data;

/** Tells a coach, before a meal plan is given, who avoids what of it. */
export function MealPlanFit({ planId, clients }: MealPlanFitProps) {
  const { t } = useLocalization();
  const ids = clients.map(({ client }) => client.creatorProfileId);
  const { data: misfits, error } = useSWR(
    ids.length > 0 ? ['meal-plan-fit', planId, ...ids] : null,
    async () => {
      const [plan, profiles] = await Promise.all([
        readPlan(planId),
        Promise.all(ids.map(async (id) => (await getCoachingClientProfile(id)).data)),
      ]);
      return profiles.map((profile) => {
        const eater = eaterOf(profile);
        return { foods: refusedInPlan(plan, eater), avoided: eater.avoidFoods ?? [] };
      });
    },
  );
  if (error && !misfits) {
    return (
      <PlainNote>
        {t('Nobody has checked what they avoid, since the plan or their answers couldn’t be read.')}
      </PlainNote>
    );
  }
  return clients.map(({ id, client }, place) => {
    const { foods = [], avoided = [] } = misfits?.[place] ?? {};
    return (
      <Fragment key={id}>
        {foods.length > 0 && (
          <PlainNote>
            {t('{name} avoids this in it: {foods}', {
              name: client.displayName,
              foods: foods.map((food) => t(food)).join(', '),
            })}
          </PlainNote>
        )}
        <UnknownFoodsLine avoided={avoided} />
      </Fragment>
    );
  });
}
