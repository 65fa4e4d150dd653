import { billingMoney } from '@corvanta/shared/src/payments/billingMoney';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetMyGymBilling } from '#/lib/api/hooks/useGetMyGymBilling.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useBillingPortal } from './useBillingPortal';

/** Says that a card couldn't be charged, with the way to pay. Nothing as long as all is paid. */
export function FailedPaymentCard({ orgId }: { orgId: string }) {
  const { t } = useLocalization();
  const { open, isBusy } = useBillingPortal(orgId);
  const membership = useGetMyGymBilling(orgId).data?.data.membership;
  if (membership?.failedCents == null) return null;
  const amount = billingMoney(membership.failedCents);
  return (
    <Card style={styles.card}>
      <Icon name="alert-circle" color="error" />
      <View style={styles.texts}>
        <Text variant="label">{t('Your card couldn’t be charged')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('{name}, {amount}', { name: membership.name, amount })}
        </Text>
      </View>
      <Button title={t('Pay')} loading={isBusy} onPress={open} size="sm" />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
