import type { CoachBilling } from '@corvanta/shared/src/coaching/practice/CoachBilling';
import { inBillingOrder } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OrderRow } from './OrderRow';
import { PaymentRow } from './PaymentRow';

interface BillingSheetProps {
  visible: boolean;
  onClose: () => void;
  billing: CoachBilling;
}

/** All that a coach has asked for, and all that was paid. */
export function BillingSheet({ visible, onClose, billing }: BillingSheetProps) {
  const { t } = useLocalization();
  const [part, setPart] = useState('plans');
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Who pays')} showCloseButton deferContent>
      <View style={styles.parts}>
        <SegmentedControl
          items={[
            { value: 'plans', label: t('Plans') },
            { value: 'payments', label: t('Payments') },
          ]}
          value={part}
          onChange={setPart}
        />
      </View>
      {part === 'plans' ? (
        <FlatList
          data={inBillingOrder(billing.orders)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <OrderRow order={item} client={item.client} />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <FlatList
          data={billing.payments}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <PaymentRow payment={item} client={item.client} />}
          ListEmptyComponent={<EmptyState compact icon="receipt-outline" title={t('Nothing paid yet')} />}
          contentContainerStyle={styles.list}
        />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  parts: { padding: spacing.lg },
  list: { paddingBottom: spacing.xl },
});
