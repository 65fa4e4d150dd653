import {
  doneSteps,
  START_STEPS,
  type StartStepKey,
} from '@corvanta/shared/src/coaching/practice/gettingStarted';
import { coachStripeStage } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { PaymentAccount } from '@corvanta/shared/src/payments/PaymentRecords';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { DestinationTile } from '#/components/kit/DestinationTile';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useWorkspaceTabs } from '#/shell/requests/workspaceTabs';
import { COACHING_ACCENT } from '#/shell/workspaces/coaching';
import { useCoachAccountFlag } from '../data/coachAccountFlag';
import { useCoachingAccountId } from '../data/coachingAccount';
import {
  useGetCoachingClients,
  useGetCoachingInvitations,
  useGetCoachingLibrarySummary,
  useGetCoachSettings,
} from '../data/coachingReads';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useCoachBillingStatus } from '../payments/billingReads';
import { ConnectStripeSheet } from '../payments/ConnectStripeSheet';
import { useCheckStripe } from '../payments/useCheckStripe';
import { useDemoClients } from '../practice/useDemoClients';

/** What is assumed until the server has told. */
const NOT_CONNECTED: PaymentAccount = {
  configured: false,
  status: 'NOT_CONNECTED',
  stripeAccountId: null,
  detailsSubmitted: false,
  requirements: [],
  disabledReason: null,
  feeAcceptanceRequired: true,
  platformFeeBasisPoints: 0,
  ready: false,
};

interface CoachGettingStartedProps {
  onInvite: () => void;
}

/** Leads a new coach through what a practice needs. It goes once all is done, or when they have seen enough of it. */
export function CoachGettingStarted(props: CoachGettingStartedProps) {
  const [isHidden, hide] = useCoachAccountFlag('getting-started-hidden', useCoachingAccountId());
  return isHidden === false && <Checklist {...props} onHide={hide} />;
}

function Checklist({ onInvite, onHide }: CoachGettingStartedProps & { onHide: () => void }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { setActiveTab } = useWorkspaceTabs();
  const demo = useDemoClients();
  const checkStripe = useCheckStripe();
  const [busy, setBusy] = useState<StartStepKey | null>(null);
  const [isConnecting, setConnecting] = useState(false);
  const clients = useGetCoachingClients().data?.data;
  const emailed = useGetCoachingInvitations().data?.data;
  const library = useGetCoachingLibrarySummary().data?.data;
  const settings = useGetCoachSettings().data?.data;
  const known = useCoachBillingStatus().data?.data;
  if (!clients || !emailed || !library || !settings) return <ChecklistSkeleton colors={colors} />;

  const account = known ?? NOT_CONNECTED;
  const done = doneSteps({ clients, emailed, library, settings, canBePaid: account.ready });
  // Some servers know no payments.
  const steps = START_STEPS.filter(({ key }) => key !== 'payments' || known?.configured !== false);
  const count = steps.filter(({ key }) => done[key]).length;
  if (count === steps.length) return null;

  const runAlone = async (key: StartStepKey, work: () => Promise<unknown>) => {
    setBusy(key);
    await work();
    setBusy(null);
  };
  const sayUnreachable = (failure: unknown) => {
    toast.error(coachingErrorMessage(failure, t('Couldn’t reach Stripe. Try again.')));
  };
  const run = (key: StartStepKey) => {
    if (done[key] || busy) return undefined;
    switch (key) {
      case 'demo':
        return runAlone('demo', () => demo.add(null));
      case 'welcome':
        return setActiveTab('setup');
      case 'library':
        return setActiveTab('library');
      case 'payments':
        return coachStripeStage(account) === 'verifying'
          ? runAlone('payments', () => checkStripe().catch(sayUnreachable))
          : setConnecting(true);
      case 'invite':
        return onInvite();
    }
  };
  const [next, ...rest] = steps.toSorted((one, other) => Number(done[one.key]) - Number(done[other.key]));
  // Whoever has clients wants to see them first.
  const others = done.invite ? rest.filter(({ key }) => !done[key]) : rest;
  const toTile = ({ key, icon, title, detail }: (typeof steps)[number]) => (
    <DestinationTile
      icon={icon}
      {...(key === next?.key && { color: COACHING_ACCENT })}
      title={t(title)}
      detail={busy === key ? t(BUSY_TEXTS[key] ?? detail) : t(detail)}
      state={busy === key ? 'busy' : done[key] ? 'done' : 'open'}
      onPress={() => run(key)}
    />
  );
  return (
    <View style={styles.list}>
      <SectionTitle
        title={t('Get started')}
        detail={t('{done} of {count} done', { done: count, count: steps.length })}
        action={t('Hide')}
        actionLabel={t('Hide these steps')}
        onAction={onHide}
        style={styles.title}
      />
      <ProgressSegments steps={steps.map(({ key }) => ({ key, done: done[key] }))} colors={colors} />
      {next && toTile(next)}
      {others.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={[styles.tiles, styles.inset]}
        >
          {others.map((step) => (
            <View key={step.key} style={styles.tile}>
              {toTile(step)}
            </View>
          ))}
        </ScrollView>
      )}
      <ConnectStripeSheet visible={isConnecting} onClose={() => setConnecting(false)} account={account} />
    </View>
  );
}

const BUSY_TEXTS: Partial<Record<StartStepKey, Phrase>> = {
  demo: phrase('Adding your demo clients…'),
  payments: phrase('Checking with Stripe…'),
};

interface ProgressSegmentsProps {
  steps: readonly { key: string; done: boolean }[];
  colors: ThemeColors;
}

/** One bar for each step. */
const ProgressSegments = ({ steps, colors }: ProgressSegmentsProps) => (
  <View aria-hidden style={styles.segments}>
    {steps.map(({ key, done }) => (
      <View key={key} style={[styles.segment, { backgroundColor: done ? colors.text : colors.surface }]} />
    ))}
  </View>
);

function ChecklistSkeleton({ colors }: { colors: ThemeColors }) {
  const { radii } = useThemeShape();
  const card = { backgroundColor: colors.surface, borderRadius: radii.lg };
  return (
    <View aria-hidden style={styles.list}>
      <Bone width="38%" height={18} />
      <View style={[styles.segment, styles.bar, { backgroundColor: colors.surface }]} />
      <View style={[styles.bone, card]} />
      <View style={styles.tiles}>
        <View style={[styles.bone, styles.half, card]} />
        <View style={[styles.bone, styles.half, card]} />
      </View>
    </View>
  );
}

const TILE_WIDTH = 152;

const styles = StyleSheet.create({
  list: { gap: spacing.md, paddingBottom: spacing.xl },
  title: { marginTop: 0 },
  segments: { flexDirection: 'row', gap: spacing.xs },
  segment: { flex: 1, height: 5, borderRadius: 2.5 },
  bar: { flex: 0 },
  // The strip reaches to the edges of the page.
  strip: { marginHorizontal: -spacing.lg },
  tiles: { flexDirection: 'row', gap: spacing.md },
  inset: { flexGrow: 1, paddingHorizontal: spacing.lg },
  tile: { flexGrow: 1, width: TILE_WIDTH },
  bone: { height: 112 },
  half: { flex: 1 },
});
