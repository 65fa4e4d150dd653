/*
 * Sums up a trend in two halves: one session's value with its date, and how far that value is from
 * the first session. `trendSummary` gives the first and latest sessions, and the change, its text
 * and its colour are derived from the first and the shown one. The line below the change names the
 * start date, or says how the person stands against a buddy when there is a comparison to tell.
 */
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import {
  comparisonLead,
  isImprovement,
  type TrendPoint,
  trendSummary,
} from '@corvanta/shared/src/utils/trend';
import {
  formatTrendMagnitude,
  formatTrendValue,
  trendDeltaParts,
} from '@corvanta/shared/src/training/exercises/trendTexts';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface TrendHeaderProps {
  points: readonly TrendPoint[];
  /** The session under the finger. */
  selected: TrendPoint | undefined;
  buddy: { name: string; points: readonly TrendPoint[] } | undefined;
  measurementCode: string;
  lowerIsBetter: boolean;
  toDate: (date: string) => string;
}

/**
 * There is no entry for 'flat', so look an arrow up only after that direction is ruled out, as the
 * render below does.
 */
const ARROWS = { up: 'arrow-up', down: 'arrow-down' } as const;

/** The value that is looked at, and how far the person had come by then. */
export function TrendHeader({
  points,
  selected,
  buddy,
  measurementCode,
  lowerIsBetter,
  toDate,
}: TrendHeaderProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const summary = trendSummary(points, { lowerIsBetter });
  // This return stands after both hooks, so they run in the same order on every render, with or
  // without a summary.
  if (!summary) return null;
  const shown = selected ?? summary.latest;
  // Counted from the first session, not from the one before: a first value of 60 and a shown 72.5
  // give 12.5, and picking the first session gives 0.
  const change = shown.value - summary.first.value;
  const delta = trendDeltaParts(change, measurementCode, measurementSystem);
  // Colour and arrow are decided apart. The arrow follows the direction of the change, while the
  // colour asks whether the change is an improvement, which depends on `lowerIsBetter`.
  const tone = isImprovement(change, { lowerIsBetter }) ? 'success' : 'textSecondary';
  // Compares the two whole lists, so scrubbing changes the value and the delta but not this
  // sentence.
  const lead = buddy && comparisonLead(points, buddy.points, { lowerIsBetter });
  return (
    <View style={styles.header}>
      <View style={styles.value}>
        <Text variant="h2" role="none" accessibilityLiveRegion="polite">
          {formatTrendValue(shown.value, measurementCode, measurementSystem)}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {toDate(shown.date)}
        </Text>
      </View>
      <View style={styles.progress}>
        {delta.direction !== 'flat' && (
          <View style={styles.delta}>
            <Icon name={ARROWS[delta.direction]} size={14} color={tone} />
            <Text variant="label" color={tone}>
              {delta.text}
            </Text>
          </View>
        )}
        <Text variant="bodySmall" color="textSecondary">
          {lead && buddy
            ? describeLead(lead, buddy.name, t, (margin) =>
                formatTrendMagnitude(margin, measurementCode, measurementSystem),
              )
            : t('since {date}', { date: toDate(summary.first.date) })}
        </Text>
      </View>
    </View>
  );
}

/**
 * `toText` already knows the measurement and the system of units, so the wording here stays free
 * of both. A tie has no margin to tell and doesn't call it.
 */
function describeLead(
  { leader, margin }: NonNullable<ReturnType<typeof comparisonLead>>,
  buddyName: string,
  t: Translate,
  toText: (margin: number) => string,
): string {
  switch (leader) {
    case 'tie':
      return t('Level with {name}', { name: buddyName });
    case 'you':
      return t('{margin} ahead of {name}', { margin: toText(margin), name: buddyName });
    case 'buddy':
      return t('{margin} behind {name}', { margin: toText(margin), name: buddyName });
  }
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    gap: spacing.md,
  },
  value: { flexShrink: 1 },
  progress: { alignItems: 'flex-end', paddingTop: spacing.xs },
  delta: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
