import { openMyCoachingBillingPortal } from '@corvanta/shared/src/api/client/openMyCoachingBillingPortal.generated';
import type { PaymentOrder } from '@corvanta/shared/src/payments/PaymentRecords';
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { openStripePage } from '#/features/payments/openStripePage';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { useMyCoachingBilling } from './billingReads';
import { OrderRow } from './OrderRow';
import { PaymentRow } from './PaymentRow';

const isRunning = ({ status, payment }: PaymentOrder) => status === 'ACTIVE' || payment === 'pending';

/** What a client pays again and again, and has paid. Nothing until there is something. */
export function MyCoachBilling() {
  const { t } = useLocalization();
  const { data, error, mutate } = useMyCoachingBilling();
  const { guard, isBusy } = useSubmitGuard();
  const [isListing, setListing] = useState(false);
  if (!data) {
    return error && <RetryNotice message={t('Your payments could not be loaded')} onRetry={() => mutate()} />;
  }
  const { orders, payments } = data.data;
  const running = orders.filter(isRunning);
  if (running.length + payments.length === 0) return null;
  const manage = () =>
    guard(async () => {
      try {
        await openStripePage((await openMyCoachingBillingPortal()).data.url);
        await mutate();
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t open Stripe. Try again.')));
      }
    });
  return (
    <Section title={t('Payments')}>
      <MenuSection margin="mx-0" marginBottom="mb-0">
        {running.map((order) => (
          <OrderRow key={order.id} order={order} />
        ))}
        {orders.some(({ status }) => status === 'ACTIVE' || status === 'PAST_DUE') && (
          <ListItem
            icon="settings-outline"
            title={t('Change or stop payments')}
            disabled={isBusy}
            showChevron
            onPress={manage}
          />
        )}
        {payments.length > 0 && (
          <ListItem
            icon="receipt-outline"
            title={t('Your payments so far')}
            showChevron
            onPress={() => setListing(true)}
          />
        )}
      </MenuSection>
      <BottomSheet
        visible={isListing}
        onClose={() => setListing(false)}
        title={t('Your payments so far')}
        showCloseButton
      >
        <FlatList
          data={payments}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <PaymentRow payment={item} />}
          contentContainerStyle={styles.list}
        />
      </BottomSheet>
    </Section>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: spacing.xl } });
