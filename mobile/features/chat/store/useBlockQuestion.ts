import { usePaidUntil } from '#/features/payments/usePaidUntil';
import { useGetMyCoachingBilling } from '#/lib/api/hooks/useGetMyCoachingBilling.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachStanding } from './coachStanding';

/** What is asked before somebody is blocked: it ends more than messages. */
export function useBlockQuestion(userId: string | null | undefined, name: string) {
  const { t } = useLocalization();
  const { ownCoachUserId } = coachStanding.use();
  const isOwnCoach = ownCoachUserId !== null && ownCoachUserId === userId;
  const date = usePaidUntil(useGetMyCoachingBilling({ shouldFetch: isOwnCoach }).data?.data.orders);
  const ends = t(
    'You will no longer follow each other, coaching between you ends, and they leave the squads that you lead. Unblocking brings none of it back.',
  );
  const paidLine = date
    ? t('You have paid your coach until {date}, and nothing is given back.', { date })
    : t('Nothing that was paid is refunded.');
  return {
    title: t('Block {name}?', { name }),
    message: `${ends} ${paidLine}`,
    confirmLabel: t('Block'),
  };
}
