import { rollupDays } from '@corvanta/shared/src/food/nutrition-stats/dayTotals';
import { useState } from 'react';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ClientCardProps } from '../data/clientPlaces';
import { useGetCoachingClientPreview } from '../data/coachingReads';
import { useGetCoachingClientTargets } from '../data/clientReads';
import { RetryNotice } from '../data/RetryNotice';
import { ClientTargetsSheet } from './ClientTargetsSheet';
import { CoachTargetsCard } from './CoachTargetsCard';

/** What the client works towards, for their coach to set. */
export function ClientTargetsSection({ clientId, detail }: ClientCardProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const { data, error, mutate } = useGetCoachingClientTargets(clientId);
  const preview = useGetCoachingClientPreview(clientId).data?.data;
  const targets = data?.data;
  const name = detail.relationship.client.displayName;
  const hasAny = targets?.weightGoalKg != null || targets?.nutritionTarget?.dailyKcal != null;
  const eaten = rollupDays(preview?.diary ?? []).find(({ date }) => date === preview?.day);
  // Read anew, since the goal weight goes along with every save.
  const open = () => {
    setOpen(true);
    void mutate();
  };
  return (
    <Section
      title={t('Targets')}
      {...(hasAny && {
        onAction: open,
        actionLabel: t('Edit {name}’s targets', { name }),
        action: t('Edit'),
      })}
    >
      {!targets ? (
        error ? (
          <RetryNotice message={t('The targets could not be loaded')} onRetry={() => mutate()} />
        ) : (
          <Bone height={180} borderRadius={20} />
        )
      ) : hasAny ? (
        <CoachTargetsCard
          progress={targets}
          loggedToday={
            eaten && { kcal: eaten.kcal, protein: eaten.proteinG, carbs: eaten.carbG, fat: eaten.fatG }
          }
        />
      ) : (
        <Card>
          <EmptyState
            compact
            icon="flag-outline"
            title={t('No targets yet')}
            message={t('A goal weight, and what to eat a day. {name} sees both at once.', { name })}
            actionLabel={t('Set targets')}
            onAction={open}
          />
        </Card>
      )}
      {targets && (
        <ClientTargetsSheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          clientId={clientId}
          clientName={name}
          targets={targets}
          showSaved={(saved) => void mutate(saved, { revalidate: false })}
          reload={() => mutate()}
        />
      )}
    </Section>
  );
}
