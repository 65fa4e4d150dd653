import { cancelCoachBillingOrder } from '@corvanta/shared/src/api/client/cancelCoachBillingOrder.generated';
import { isRunningOrder } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import type { PaymentOrder } from '@corvanta/shared/src/payments/PaymentRecords';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { useState } from 'react';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { AddButton } from '#/components/press/AddButton';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { ClientCardProps } from '../data/clientPlaces';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { useClientBilling, useCoachBillingStatus } from './billingReads';
import { OrderRow } from './OrderRow';
import { PaymentLinkSheet } from './PaymentLinkSheet';

/** What a client pays their coach, and the way to ask for it. */
export function ClientPaymentsSection({ clientId, detail }: ClientCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { data, error, mutate } = useClientBilling(clientId);
  const account = useCoachBillingStatus().data?.data;
  const [isAsking, setAsking] = useState(false);
  const [picked, setPicked] = useState<PaymentOrder | null>(null);
  const name = firstNameOf(detail.relationship.client.displayName);
  const orders = data?.data.orders;
  if (account?.configured === false) return null;
  const ask = () => setAsking(true);
  return (
    <Section
      title={t('Payments')}
      {...(account?.ready && {
        action: <AddButton accessibilityLabel={t('Ask {name} to pay', { name })} onPress={ask} />,
      })}
    >
      {!orders && error && (
        <RetryNotice message={t('The payments could not be loaded')} onRetry={() => mutate()} />
      )}
      {!orders && !error && <Bone height={96} borderRadius={20} />}
      {orders && orders.length > 0 && (
        <MenuSection margin="mx-0" marginBottom="mb-0">
          {orders.map((order) => (
            <OrderRow
              key={order.id}
              order={order}
              onPress={isRunningOrder(order) ? () => setPicked(order) : undefined}
            />
          ))}
        </MenuSection>
      )}
      {orders?.length === 0 && account && (
        <Card>
          {account.ready ? (
            <EmptyState
              compact
              icon="card-outline"
              title={t('Nothing asked yet')}
              message={t('Choose a price, and {name} gets a link to pay it.', { name })}
              actionLabel={t('Ask for a payment')}
              onAction={ask}
            />
          ) : (
            <EmptyState
              compact
              icon="card-outline"
              title={t('Be paid in the app')}
              message={t('Connect payments in Setup, and {name} can pay you by card.', { name })}
              actionLabel={t('Open Setup')}
              onAction={() => navigation.navigate('FeatureHub', { feature: 'coaches', tab: 'setup' })}
            />
          )}
        </Card>
      )}
      <PaymentLinkSheet
        visible={isAsking}
        onClose={() => setAsking(false)}
        clientId={clientId}
        relationship={detail.relationship}
      />
      <OrderMenu order={picked} clientName={name} onClose={() => setPicked(null)} />
    </Section>
  );
}

interface OrderMenuProps {
  order: PaymentOrder | null;
  clientName: string;
  onClose: () => void;
}

function OrderMenu({ order, clientName: name, onClose }: OrderMenuProps) {
  const { t } = useLocalization();
  const headers = coachingHeaders(useCoachingAccountId());
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const [shown, setShown] = useState(order);
  // The sheet keeps its words while it slides away.
  if (order && order !== shown) setShown(order);
  const cancel = async (id: string) => {
    try {
      await cancelCoachBillingOrder(id, headers);
      await refreshAllCoachingReads();
    } catch (failure) {
      toast.error(coachingErrorMessage(failure, t('Couldn’t stop this payment. Try again.')));
    }
  };
  return (
    <SheetMenu
      visible={order !== null}
      onClose={onClose}
      title={shown?.title}
      items={[
        shown && !shown.paidAt
          ? {
              icon: 'arrow-undo-outline',
              title: t('Take the link back'),
              onPress: () => cancel(shown.id),
            }
          : shown && {
              icon: 'stop-circle-outline',
              title: t('Stop this payment'),
              destructive: true,
              confirm: {
                title: t('Stop this payment?'),
                message: t('{name} pays nothing more from now on. What was paid stays with you.', { name }),
                confirmLabel: t('Stop it'),
              },
              onPress: () => cancel(shown.id),
            },
      ]}
    />
  );
}
