import { ScrollView, StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PayFormProps {
  price: string;
  /** What is given for it, or how often it is paid. */
  terms?: string | undefined;
  problem: string | null;
  action: string;
  isBusy: boolean;
  onPay: () => unknown;
}

/** What something costs, and the way to the page on which it is paid. */
export function PayForm({ price, terms, problem, action, isBusy, onPay }: PayFormProps) {
  const { t } = useLocalization();
  return (
    <ScrollView contentContainerStyle={styles.form}>
      <View>
        <Text variant="numberLarge" align="center">
          {price}
        </Text>
        {terms ? (
          <Text color="textSecondary" align="center">
            {terms}
          </Text>
        ) : null}
      </View>
      {problem && <Problem align="center">{problem}</Problem>}
      <Button size="lg" title={action} loading={isBusy} onPress={onPay} />
      <Text variant="caption" color="textTertiary" align="center">
        {t('You pay on a page of Stripe. Corvanta never sees your card.')}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
});
