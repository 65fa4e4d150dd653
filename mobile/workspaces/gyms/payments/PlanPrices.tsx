import { updateGymPlan } from '@corvanta/shared/src/api/client/updateGymPlan.generated';
import { priceText, readPrice } from '@corvanta/shared/src/gyms/members/memberDraft';
import { notSaidBy, offerPrice } from '@corvanta/shared/src/gyms/offers/offerWords';
import { priceBlocker, type PricedPlan, toPricedPlans } from '@corvanta/shared/src/gyms/offers/planPrices';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { FormInput } from '#/components/inputs/FormInput';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetGymPlans } from '#/lib/api/hooks/useGetGymPlans.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../data/ProblemLine';
import { useGymWrite } from '../data/useGymWrite';
import { useRefreshOrg } from '../data/useRefreshOrg';

/** A gym's memberships and passes, with what each costs in the app. */
export function PlanPrices({ orgId }: { orgId: string }) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetGymPlans(orgId);
  const [openId, setOpenId] = useState<string | null>(null);
  return (
    <Section title={t('What you sell')} style={styles.section}>
      <Text variant="bodySmall" color="textSecondary">
        {t('Members buy here what has a price. Everything else is given out at the desk.')}
      </Text>
      {data ? (
        <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
          {toPricedPlans(data.data).map((plan) => {
            const price = offerPrice(plan);
            const isOpen = openId === plan.planId;
            return (
              <SettingRow
                key={plan.planId}
                label={plan.name}
                detail={notSaidBy(plan.name, t(plan.terms)) || undefined}
                value={price && t(price)}
                placeholder={t('No price')}
                open={isOpen}
                onToggle={() => setOpenId(isOpen ? null : plan.planId)}
              >
                <PriceForm orgId={orgId} plan={plan} onDone={() => setOpenId(null)} />
              </SettingRow>
            );
          })}
        </MenuSection>
      ) : error ? (
        <ErrorState title={t('The prices could not be loaded')} onRetry={() => void mutate()} />
      ) : (
        <Bone height={160} borderRadius={16} />
      )}
    </Section>
  );
}

function PriceForm({ orgId, plan, onDone }: { orgId: string; plan: PricedPlan; onDone: () => void }) {
  const { t } = useLocalization();
  const { planId, name, priceCents, priceMonths } = plan;
  const [typed, setTyped] = useState(() => priceText(priceCents));
  const refresh = useRefreshOrg(orgId);
  const { write, isBusy, problem } = useGymWrite();
  const blocker = priceBlocker(typed);
  const cents = readPrice(typed) ?? null;
  const isLower = priceMonths > 0 && !blocker && cents !== null && priceCents !== null && cents < priceCents;
  const forOthers =
    priceCents !== null &&
    (isLower
      ? t('Whoever pays for it already pays less, too, from their next charge on.')
      : t('Whoever pays for it already keeps their price.'));
  const save = () => {
    if (blocker || cents === priceCents) return;
    void write(
      () => updateGymPlan(orgId, planId, { priceCents: cents }),
      t('Couldn’t save the price. Try again.'),
      async () => {
        haptics.success();
        toast.success(t('{name} is saved', { name }), forOthers || undefined);
        onDone();
        await refresh();
      },
    );
  };
  return (
    <View style={styles.form}>
      <FormInput
        label={
          priceMonths === 0
            ? t('Price in dollars')
            : priceMonths === 1
              ? t('Price in dollars a month')
              : t('Price in dollars each time')
        }
        placeholder={t('No price')}
        value={typed}
        onChangeText={setTyped}
        keyboardType="decimal-pad"
        maxLength={9}
        returnKeyType="done"
        onSubmitEditing={save}
      />
      {isLower && (
        <Text variant="bodySmall" color="textSecondary">
          {forOthers}
        </Text>
      )}
      <ProblemLine text={problem ?? (blocker ? t(blocker) : null)} />
      <Button
        title={t('Save')}
        loading={isBusy}
        disabled={blocker !== null || cents === priceCents}
        onPress={save}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md }, form: { gap: spacing.md } });
