import { getGymStripeDashboard } from '@corvanta/shared/src/api/client/getGymStripeDashboard.generated';
import { refreshGymStripeStatus } from '@corvanta/shared/src/api/client/refreshGymStripeStatus.generated';
import { dateLabel } from '@corvanta/shared/src/gyms/gymLabels';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { GymBilling } from '@corvanta/shared/src/gyms/offers/MyGymBilling';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { billingMoney } from '@corvanta/shared/src/payments/billingMoney';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { coachingErrorMessage } from '#/features/coaching/data/coachingErrorMessage';
import { openStripePage } from '#/features/payments/openStripePage';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetGymBilling } from '#/lib/api/hooks/useGetGymBilling.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../data/ProblemLine';
import { useRefreshOrg } from '../data/useRefreshOrg';
import { PlanPrices } from './PlanPrices';

const STATES: Readonly<Record<GymBilling['payments'][number]['status'], Phrase>> = {
  PAID: phrase('Paid'),
  PENDING: phrase('Pending', 'payment'),
  FAILED: phrase('Failed'),
  REFUNDED: phrase('Refunded'),
};

/** What a gym takes in through the card processor, and the way to its pages there. */
export function LivePaymentsCard({ org, onPastDue }: { org: LiveOrg; onPastDue: () => void }) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetGymBilling(org.orgId);
  const billing = data?.data;
  const [showsOpen, setShowsOpen] = useState(false);
  const { open, isBusy, problem } = useProcessorPages(org.orgId);
  if (!billing) {
    return error ? (
      <ErrorState title={t('The payments could not be loaded')} onRetry={() => void mutate()} />
    ) : (
      <View style={styles.page}>
        <Bone height={96} borderRadius={16} />
        <Bone height={56} borderRadius={12} />
        <Bone height={160} borderRadius={16} />
      </View>
    );
  }
  const { status, paidCents, dueCents, currency, pastDueCount, requirements } = billing;
  const canConnect = viewerCan(org.viewer, ORG_PERMISSION.settingsEdit);
  const payments = showsOpen
    ? billing.payments.filter((payment) => payment.status !== 'PAID')
    : billing.payments;
  const isReady = status === 'READY';
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      {isReady ? (
        <Card style={styles.numbers}>
          <Amount label={t('Paid this month')} text={billingMoney(paidCents, currency)} />
          <Amount label={t('Fees still owed')} text={billingMoney(dueCents, currency)} />
        </Card>
      ) : (
        <View style={styles.texts}>
          <Text variant="h4">
            {status === 'PENDING' ? t('Almost there') : t('Let members pay in the app')}
          </Text>
          <Text color="textSecondary">
            {status === 'PENDING'
              ? t('The card processor still asks for something before it pays out.')
              : t(
                  'Memberships, passes and fees are charged by card. The money goes to the gym’s own account.',
                )}
          </Text>
          {requirements.map((requirement) => (
            <Text key={requirement} variant="bodySmall">
              · {requirement}
            </Text>
          ))}
        </View>
      )}
      {pastDueCount > 0 && (
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <ListItem
            title={t('Who is past due')}
            showChevron
            right={
              <Text variant="numberSmall" color="error">
                {pastDueCount}
              </Text>
            }
            onPress={onPastDue}
          />
        </MenuSection>
      )}
      <ProblemLine text={problem} />
      {canConnect && (
        <Button
          size="lg"
          variant={isReady ? 'secondary' : 'primary'}
          title={isReady ? t('Open the payment dashboard') : t('Set up payments')}
          loading={isBusy}
          onPress={open}
        />
      )}
      {canConnect && <PlanPrices orgId={org.orgId} />}
      {billing.payments.length > 0 && (
        <Section title={t('Last payments')}>
          <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
            <SettingsSwitchRow
              title={t('Only what is open')}
              value={showsOpen}
              onValueChange={setShowsOpen}
            />
            {payments.map(
              ({ paymentId, memberName, title, amountCents, currency: money, status: state, createdAt }) => (
                <ListItem
                  key={paymentId}
                  title={memberName}
                  subtitle={[
                    title,
                    t(dateLabel(toLocalYmd(new Date(createdAt)))),
                    state !== 'PAID' && t(STATES[state]),
                  ]
                    .filter(Boolean)
                    .join(' · ')}
                  right={
                    <Text variant="label" color={state === 'FAILED' ? 'error' : 'text'} style={styles.amount}>
                      {billingMoney(amountCents, money)}
                    </Text>
                  }
                />
              ),
            )}
          </MenuSection>
        </Section>
      )}
    </ScrollView>
  );
}

const Amount = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.number}>
    <Text variant="number">{text}</Text>
    <Text variant="caption" color="textSecondary">
      {label}
    </Text>
  </View>
);

/** What somebody has done there, only the processor knows: the server asks it once they are back. */
function useProcessorPages(orgId: string) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const refresh = useRefreshOrg(orgId);
  const [problem, setProblem] = useState<string | null>(null);
  const open = () =>
    guard(async () => {
      setProblem(null);
      try {
        await openStripePage((await getGymStripeDashboard(orgId)).data.url);
        await refreshGymStripeStatus(orgId);
      } catch (failure) {
        setProblem(coachingErrorMessage(failure, t('Couldn’t open the payment page. Try again.')));
      }
      await refresh();
    });
  return { open, isBusy, problem };
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
  numbers: { flexDirection: 'row', gap: spacing.lg },
  number: { flex: 1, gap: 2 },
  texts: { gap: spacing.sm },
  amount: { fontVariant: ['tabular-nums'] },
});
