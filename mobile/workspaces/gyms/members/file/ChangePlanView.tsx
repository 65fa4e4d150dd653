/*
 * Moves a member to another membership plan and shows, before anything is sent, a line on what the
 * change means. Each plan is listed with the price agreed with this member where there is one, and
 * the gym's price otherwise. The present plan is marked and can't be picked. Confirming sends the
 * plan id alone, then refreshes the gym's data and returns to the file.
 */
import { updateOrgMember } from '@corvanta/shared/src/api/client/updateOrgMember.generated';
import { offerPrice, offerTerms } from '@corvanta/shared/src/gyms/offers/offerWords';
import { planChangeLine } from '@corvanta/shared/src/gyms/offers/planChangeWords';
import { toPricedPlans } from '@corvanta/shared/src/gyms/offers/planPrices';
import { useState } from 'react';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useGetGymPlans } from '#/lib/api/hooks/useGetGymPlans.generated';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import type { FileViewProps } from './fileParts';
import { PlanRow } from './PlanRow';
import { PlansLoading } from './PlansLoading';

/** Moves a member to another membership. */
export function ChangePlanView({ org, file, onBack }: FileViewProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetGymPlans(org.orgId);
  // Null until a plan is pressed. The list then marks the current plan as selected, but the button
  // stays disabled because it looks at planId alone.
  const [planId, setPlanId] = useState<string | null>(null);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();
  const plans = data?.data.plans;
  if (!plans) return <PlansLoading hasFailed={error !== undefined} onRetry={() => void mutate()} />;
  if (plans.length === 0) return <EmptyState icon="ticket-outline" title={t('This gym has no plans yet')} />;
  const priced = toPricedPlans(data.data);
  // Undefined before a choice, and also when the chosen plan isn't among the priced ones. The line
  // about the change is then left out, while the move itself stays possible.
  const chosen = priced.find((one) => one.planId === planId);
  // Another plan doesn't begin again what has ended.
  const charged = file.membershipStatus === 'CANCELLED' ? null : file.charged;
  // The plan of the membership counts first, and the plan id on the file only where the membership
  // gives none. With neither, no row is marked as current.
  const currentId = file.classes.membership?.planId ?? file.planId;
  const move = () => {
    if (!planId) return;
    void write(
      () => updateOrgMember(org.orgId, file.memberId, { planId }),
      t('Couldn’t change the plan. Try again.'),
      async () => {
        haptics.success();
        await refresh();
        onBack();
      },
    );
  };
  return (
    <>
      {plans.map(({ planId: id, name, classLimit, classPeriod }) => {
        // Reads file.charged and not charged, so a cancelled member still sees agreed prices in
        // the list although the line about the change ignores them. With 4500 agreed and 6000 as
        // the gym's price, the row shows 4500; an agreed entry whose price is null is passed over
        // and 6000 shows.
        const agreed = file.charged?.agreed.find((one) => one.planId === id && one.priceCents !== null);
        const price = offerPrice(agreed ?? priced.find((one) => one.planId === id) ?? { priceCents: null });
        // A plan may come without a limit or period, and both are passed on as null in that case.
        const terms = offerTerms({
          kind: 'MEMBERSHIP',
          classes: classLimit ?? null,
          classPeriod: classPeriod ?? null,
        });
        // The current row is disabled, so pressing can't choose the plan the member already has.
        // Once another plan is picked, the mark leaves the current row and can only move between
        // the others; changing nothing means going back.
        const isCurrent = id === currentId;
        return (
          <PlanRow
            key={id}
            name={name}
            line={isCurrent ? t('{terms} · Current plan', { terms }) : t(terms)}
            price={price && t(price)}
            selected={id === (planId ?? currentId)}
            disabled={isCurrent || isBusy}
            onPress={() => setPlanId(id)}
          />
        );
      })}
      {chosen && (
        <Text variant="bodySmall" color="textSecondary">
          {t(planChangeLine(charged, chosen))}
        </Text>
      )}
      <ProblemLine text={problem} />
      <Button size="lg" title={t('Move to this plan')} loading={isBusy} disabled={!planId} onPress={move} />
    </>
  );
}
