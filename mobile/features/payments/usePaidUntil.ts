import type { PaymentOrder } from '@corvanta/shared/src/payments/PaymentRecords';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The last day that a client has paid for, in words. Null for whoever pays nothing that renews. */
export function usePaidUntil(orders: readonly PaymentOrder[] = []): string | null {
  const { language } = useLocalization();
  const [last] = orders
    .flatMap(({ status, currentPeriodEnd }) => (status === 'ACTIVE' && currentPeriodEnd) || [])
    .toSorted()
    .toReversed();
  return last ? formatDate(new Date(last), language, { month: 'long', day: 'numeric' }) : null;
}
