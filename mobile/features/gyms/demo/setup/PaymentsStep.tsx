import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { COMPACT_BUTTON } from '../../marks/compactButton';
import type { StepProps } from './StepProps';

/** In the demo the card processor is connected by one press, and knows nothing of it. */
export function PaymentsStep({ draft, onChange }: StepProps) {
  const { t } = useLocalization();
  const { stripeConnected, dailyPayouts, smartRetries, tapToPay } = draft;
  return (
    <>
      <Card style={styles.card}>
        <Icon
          name={stripeConnected ? 'checkmark-circle' : 'card-outline'}
          size={32}
          color={stripeConnected ? 'success' : 'textSecondary'}
        />
        <View style={styles.texts}>
          <Text variant="h4">{stripeConnected ? t('Stripe is connected') : t('Stripe')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {stripeConnected
              ? t('Only in this demo. No account was opened.')
              : t('Cards, bank accounts and payouts in one place.')}
          </Text>
        </View>
        {!stripeConnected && (
          <Button
            variant="secondary"
            title={t('Connect')}
            onPress={() => onChange({ stripeConnected: true })}
            style={COMPACT_BUTTON}
          />
        )}
      </Card>
      <Card padding="px-0 py-1">
        <SettingsSwitchRow
          title={t('Payouts every day')}
          description={t('In place of once a week.')}
          value={dailyPayouts}
          onValueChange={(isOn) => onChange({ dailyPayouts: isOn })}
        />
        <SettingsSwitchRow
          title={t('Try failed cards again')}
          description={t('On the days on which they usually work.')}
          value={smartRetries}
          onValueChange={(isOn) => onChange({ smartRetries: isOn })}
        />
        <SettingsSwitchRow
          title={t('Tap to pay')}
          description={t('The phone at the desk takes cards.')}
          value={tapToPay}
          onValueChange={(isOn) => onChange({ tapToPay: isOn })}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
