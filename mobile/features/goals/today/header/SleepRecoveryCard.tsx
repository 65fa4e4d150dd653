import { BODY_BATTERY_NAME } from '@corvanta/shared/src/health/garminNames';
import { planCredits } from '@corvanta/shared/src/health/wearableCredits';
import { healthWindow, pickSnapshot, showsOldCopy } from '@corvanta/shared/src/health/wearableSnapshot';
import type { WearableSnapshot } from '@corvanta/shared/src/health/wearableSnapshot';
import { METRIC_STYLE, STAGE_STYLE } from '@corvanta/shared/src/health/wearableStyles';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { ShareBar } from '#/components/stats/ShareBar';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGoalsIdentity } from '#/features/goals/goal-records/useGoalsIdentity';
import { syncedAgo } from '#/features/health/wearable/syncedAgo';
import { useWearableHealthDaily } from '#/features/health/wearable/useWearableHealthDaily';
import { useWearableHealthKnown } from '#/features/health/wearable/useWearableHealthKnown';
import { whenLabel } from '#/features/health/wearable/whenLabel';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { CardPlace } from './CardPlace';

/** So far back the latest night may lie. */
const WINDOW_DAYS = 7;

interface SleepRecoveryCardProps {
  day: string;
  today: string;
}

/** How the night was, from the person's wearable. Without figures it takes no room. */
export function SleepRecoveryCard({ day, today }: SleepRecoveryCardProps) {
  const { creatorProfileId: profileId } = useGoalsIdentity();
  const { known, remember } = useWearableHealthKnown(profileId);
  const { response, isLoading, failed } = useWearableHealthDaily(healthWindow(day, WINDOW_DAYS), {
    shouldFetch: day <= today,
    keepPreviousData: true,
  });
  useEffect(() => {
    if (response?.endDate !== today || day !== today) return;
    // An old empty answer is no proof that there is no wearable.
    if (response.days.length > 0) remember(true);
    else if (!response.stale) remember(false);
  }, [day, remember, response, today]);

  if (day > today) return null;
  const snapshot = response && pickSnapshot(response.days, day);
  const synced = response && showsOldCopy(response, failed) ? response.fetchedAt : null;
  return (
    <CardPlace
      card="night"
      isToday={day === today}
      isLoading={!response && isLoading && known}
      skeleton={<SleepRecoverySkeleton />}
    >
      {snapshot && <SnapshotCard snapshot={snapshot} day={day} today={today} synced={synced} />}
    </CardPlace>
  );
}

interface SnapshotCardProps extends SleepRecoveryCardProps {
  snapshot: WearableSnapshot;
  /** When the figures were fetched, if that is worth saying. */
  synced: string | null;
}

function SnapshotCard({ snapshot, day, today, synced }: SnapshotCardProps) {
  const { t, language } = useLocalization();
  const navigation = useRootStackNavigation();
  const now = useNow();
  const { night, hrv, restingHeartRate, bodyBattery, stress } = snapshot;
  const { header } = planCredits([night?.sleep, hrv, restingHeartRate, bodyBattery, stress]);
  const when = night && whenLabel({ date: night.date, kind: 'night', today, reference: day }, t, language);
  // Figures may be some days old, and a night tells only its own day.
  const measured =
    snapshot.date !== day && snapshot.date !== night?.date
      ? whenLabel({ date: snapshot.date, kind: 'day', today, reference: day, from: true }, t, language)
      : null;
  const age = synced && syncedAgo(synced, now.getTime(), t);
  const stages = night
    ? (['deep', 'light', 'rem', 'awake'] as const).map((stage) => ({
        key: stage,
        share: night.sleep[`${stage}Minutes`] ?? 0,
        color: STAGE_STYLE[stage].color,
      }))
    : [];
  return (
    <Card
      hasButtons
      padding="px-4 py-3"
      onPress={() => navigation.navigate('HealthTrends')}
      style={styles.card}
    >
      {night && (
        <>
          <View style={styles.head}>
            <Icon name={METRIC_STYLE.sleep.icon} size={18} color={METRIC_STYLE.sleep.color} />
            <Text variant="number">{formatDurationReadable(60 * night.minutes)}</Text>
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1} style={styles.when}>
              {when}
            </Text>
            {header && <SourceCredit text={header} size="xs" />}
          </View>
          {stages.some(({ share }) => share > 0) && <ShareBar segments={stages} />}
        </>
      )}
      {measured && (
        <Text variant="bodySmall" color="textSecondary">
          {measured}
        </Text>
      )}
      <View style={styles.metrics}>
        {hrv?.value != null && (
          <Metric
            {...METRIC_STYLE.hrv}
            value={t('{count} ms', { count: Math.round(hrv.value) })}
            label={t('HRV')}
          />
        )}
        {restingHeartRate?.value != null && (
          <Metric
            {...METRIC_STYLE.restingHeartRate}
            value={String(Math.round(restingHeartRate.value))}
            label={t('Resting')}
          />
        )}
        {bodyBattery?.high != null && (
          <Metric
            {...METRIC_STYLE.bodyBattery}
            value={String(Math.round(bodyBattery.high))}
            label={BODY_BATTERY_NAME}
          />
        )}
        {stress?.value != null && (
          <Metric {...METRIC_STYLE.stress} value={String(Math.round(stress.value))} label={t('Stress')} />
        )}
      </View>
      {!night && header && <SourceCredit text={header} size="xs" />}
      {age && (
        <Text variant="caption" color="textTertiary">
          {age}
        </Text>
      )}
    </Card>
  );
}

interface MetricProps {
  icon: IconName;
  color: string;
  value: string;
  label: string;
}

const Metric = ({ icon, color, value, label }: MetricProps) => (
  <View {...readAs(`${label}: ${value}`)} style={styles.metric}>
    <View style={styles.figure}>
      <Icon name={icon} size={14} color={color} />
      <Text variant="label" style={styles.digits}>
        {value}
      </Text>
    </View>
    <Text variant="caption" color="textSecondary" numberOfLines={1}>
      {label}
    </Text>
  </View>
);

const SleepRecoverySkeleton = () => (
  <Card padding="px-4 py-3" testID="today-sleep-recovery-loading" style={styles.card}>
    <View aria-busy style={styles.card}>
      <Bone height={20} width="60%" borderRadius={10} />
      <Bone height={8} borderRadius={4} />
      <View style={styles.metrics}>
        {[0, 1, 2, 3].map((bone) => (
          <View key={bone} style={styles.bone}>
            <Bone height={36} borderRadius={12} delay={100 * bone} />
          </View>
        ))}
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  when: { flex: 1 },
  metrics: { flexDirection: 'row', gap: spacing.sm },
  // Long names take a little more room.
  metric: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  figure: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  digits: { fontVariant: ['tabular-nums'] },
  bone: { flex: 1 },
});
