import { getMyCoachingBilling } from '@corvanta/shared/src/api/client/getMyCoachingBilling.generated';
import { priceLine } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import { isDueOrder } from '@corvanta/shared/src/payments/isDueOrder';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { useMyCoachingBilling } from './billingReads';
import { PaySheet } from './PaySheet';

/** What a client has been asked to pay. A coach's link leads right to it. */
export function DuePayments() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { order: linked } = useRootRouteParams<'MyCoach'>() ?? {};
  const headers = coachingHeaders(useCoachingAccountId());
  const { data, mutate } = useMyCoachingBilling();
  const [picked, setPicked] = useState<string | null>(null);
  const orders = data?.data.orders ?? [];
  const due = orders.filter(isDueOrder);
  const asked = picked ?? linked;
  const close = () => {
    setPicked(null);
    navigation.setParams({ order: undefined });
  };
  const readOrder = async (id: string) => {
    const answer = await getMyCoachingBilling(headers);
    await mutate(answer, { revalidate: false });
    return answer.data.orders.find((order) => order.id === id);
  };
  return (
    <>
      {due.length > 0 && (
        <Section title={t('To pay')}>
          {due.map((order) => (
            <Card key={order.id} style={styles.due}>
              <View style={styles.texts}>
                <Text variant="number">{t(priceLine(order))}</Text>
                <Text color="textSecondary">{order.title}</Text>
                {order.payment === 'failed' && (
                  <Text variant="bodySmall" color="error">
                    {t('The last payment failed.')}
                  </Text>
                )}
              </View>
              <Button
                variant="secondary"
                title={t('Pay')}
                accessibilityLabel={t('Pay for {title}', { title: order.title })}
                onPress={() => setPicked(order.id)}
              />
            </Card>
          ))}
        </Section>
      )}
      <PaySheet
        visible={Boolean(asked) && data !== undefined}
        onClose={close}
        order={orders.find(({ id }) => id === asked)}
        readOrder={readOrder}
      />
    </>
  );
}

const styles = StyleSheet.create({
  due: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
