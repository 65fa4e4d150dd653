/*
 * Lists a gym's passes and gives the chosen one to the member whose file is open. Until the offers
 * have arrived, a loading or retry view stands in, and a gym without passes gets an empty state.
 * Giving a pass sends just the plan id of the offer, then refreshes the gym's data and returns to
 * the file.
 */
import { addOrgMemberPass } from '@corvanta/shared/src/api/client/addOrgMemberPass.generated';
import { offerSelectable } from '@corvanta/shared/src/gyms/classes/memberClasses';
import { offerPrice, passOfferTerms } from '@corvanta/shared/src/gyms/offers/offerWords';
import { useState } from 'react';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useGetGymPlans } from '#/lib/api/hooks/useGetGymPlans.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import type { FileViewProps } from './fileParts';
import { PlanRow } from './PlanRow';
import { PlansLoading } from './PlansLoading';

/** Gives a member one of the gym's passes. */
export function AddPassView({ org, file, onBack }: FileViewProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetGymPlans(org.orgId);
  const [planId, setPlanId] = useState<string | null>(null);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();
  const passes = data?.data.passes;
  // The early returns come after the hooks, which React needs to be called in the same order on
  // each render. Passes are tested before the error, so a list already at hand stays up when a
  // later fetch fails.
  if (!passes) return <PlansLoading hasFailed={error !== undefined} onRetry={() => void mutate()} />;
  if (passes.length === 0) {
    return (
      <EmptyState
        icon="ticket-outline"
        title={t('No passes on offer')}
        message={t('This gym sells memberships only.')}
      />
    );
  }
  const give = () => {
    // The button is disabled without a choice; this check also narrows planId to a string for the
    // request.
    if (!planId) return;
    void write(
      (once) => addOrgMemberPass(org.orgId, file.memberId, { planId }, { once }),
      t('Couldn’t give that pass. Try again.'),
      async () => {
        haptics.success();
        // Going back waits for the refresh. If the refresh rejects, onBack isn't reached and this
        // view stays open.
        await refresh();
        onBack();
      },
    );
  };
  return (
    <>
      {passes.map((offer) => {
        // The answer may leave the price out, so undefined is turned into null before offerPrice
        // sees it.
        const price = offerPrice({ priceCents: offer.priceCents ?? null });
        // An offer this member can't have stays in the list, faded and disabled, with "For new
        // members only" after its terms, so staff can see why it can't be picked.
        const terms = passOfferTerms(offer);
        return (
          <PlanRow
            key={offer.planId}
            name={offer.name}
            line={offerSelectable(offer) ? t(terms) : t('{terms} · For new members only', { terms })}
            price={price && t(price)}
            selected={offer.planId === planId}
            disabled={isBusy || !offerSelectable(offer)}
            isFaded={!offerSelectable(offer)}
            onPress={() => setPlanId(offer.planId)}
          />
        );
      })}
      <ProblemLine text={problem} />
      <Button size="lg" title={t('Give this pass')} loading={isBusy} disabled={!planId} onPress={give} />
    </>
  );
}
