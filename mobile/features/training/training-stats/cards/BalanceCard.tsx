import type { PeriodOverview } from '@corvanta/shared/src/training/training-stats/periodOverview';
import { computeMetrics } from '@corvanta/shared/src/training/training-stats/trainingMetrics';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatsSection } from '#/components/stats/StatsSection';
import { readAs } from '#/platform/accessibility/readAs';

/** How far the beam tilts, in degrees, when one side gets all the work. */
const MOST_TILT = 16;
const SWING = { mass: 1, damping: 9, stiffness: 70 };
const EVEN = 0.05;

/** Whether opposite parts of the body get their share. */
export function BalanceCard({ period }: { period: PeriodOverview }) {
  const { t } = useLocalization();
  const [key, setKey] = useState('push');
  const { pushShare, pullShare, legShare } = computeMetrics({
    ...period.stats,
    fromIso: period.fromIso,
    todayIso: period.todayIso,
    distributionGroups: period.distribution.groups,
  });
  const upperShare = pushShare + pullShare;
  const pairs = [
    {
      key: 'push',
      label: t('Push and pull'),
      left: t('Push'),
      right: t('Pull'),
      leftLine: t('Push gets more of your sets.'),
      rightLine: t('Pull gets more of your sets.'),
      shares: [pushShare, pullShare],
    },
    {
      key: 'upper',
      label: t('Upper and lower'),
      left: t('Upper'),
      right: t('Lower'),
      leftLine: t('Upper gets more of your sets.'),
      rightLine: t('Lower gets more of your sets.'),
      shares: [upperShare, legShare],
    },
  ] as const;
  const pair = pairs.find((one) => one.key === key) ?? pairs[0];
  const [left, right] = pair.shares;
  const sum = left + right;
  if (upperShare + legShare === 0) return null;
  const lean = sum > 0 ? (left - right) / sum : 0;
  const percent = (share: number) => (sum > 0 ? Math.round((share / sum) * 100) : 0);
  return (
    <StatsSection
      title={t('Balance')}
      line={
        Math.abs(lean) <= EVEN ? t('Both sides get their share.') : lean > 0 ? pair.leftLine : pair.rightLine
      }
    >
      <SegmentedControl
        items={pairs.map((one) => ({ value: one.key, label: one.label }))}
        value={pair.key}
        onChange={setKey}
      />
      <Scales
        lean={lean}
        left={{ label: pair.left, percent: percent(left) }}
        right={{ label: pair.right, percent: percent(right) }}
      />
    </StatsSection>
  );
}

interface Side {
  label: string;
  percent: number;
}

function Scales({ lean, left, right }: { lean: number; left: Side; right: Side }) {
  const { border, textTertiary } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const tilt = useSharedValue(0);
  useEffect(() => {
    tilt.set(reducedMotion ? -lean * MOST_TILT : withSpring(-lean * MOST_TILT, SWING));
  }, [lean, reducedMotion, tilt]);
  const beam = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.value}deg` }] }));
  return (
    <View style={styles.scales}>
      <Animated.View style={[styles.beam, beam]}>
        <BalancePlate {...left} />
        <View style={[styles.bar, { backgroundColor: textTertiary }]} />
        <BalancePlate {...right} />
      </Animated.View>
      <View style={[styles.foot, { borderBottomColor: border }]} />
    </View>
  );
}

function BalancePlate({ label, percent }: Side) {
  const { primary, card } = useThemeColors();
  const side = 64 + percent * 0.3;
  return (
    <View
      {...readAs(`${label}: ${percent}%`)}
      style={[
        styles.plate,
        { width: side, height: side, borderRadius: side / 2, borderColor: primary, backgroundColor: card },
      ]}
    >
      <Text variant="numberSmall">{`${percent}%`}</Text>
      <Text variant="tabLabel" color="textSecondary">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  scales: { alignItems: 'center', paddingTop: spacing.xl },
  beam: { width: '100%', maxWidth: 320, height: 96, flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1, height: 6 },
  plate: { borderWidth: 6, alignItems: 'center', justifyContent: 'center' },
  foot: {
    marginTop: -42,
    borderLeftWidth: 22,
    borderRightWidth: 22,
    borderBottomWidth: 56,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
