import type { RouteAttempt } from '@corvanta/shared/src/activity/FitnessActivity';
import { partialCoveragePercent } from '@corvanta/shared/src/activity/routes/partialCoveragePercent';
import { formatElapsed } from '@corvanta/shared/src/activity/segments/segmentFormat';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { PillBadge } from '#/components/pill/PillBadge';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { StatsSection } from '#/components/stats/StatsSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

const SHOWN_FIRST = 5;

/** How the person has done on a route, the newest attempt first. */
export function RouteAttempts({ attempts }: { attempts: readonly RouteAttempt[] }) {
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  const [isWhole, setWhole] = useState(false);
  if (attempts.length === 0) return null;
  const shown = isWhole ? attempts : attempts.slice(0, SHOWN_FIRST);
  return (
    <StatsSection title={t('Your attempts')}>
      <View>
        {shown.map((attempt, index) => (
          <View
            key={attempt.routeAttemptId}
            style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: borderLight }]}
          >
            <AttemptRow attempt={attempt} />
          </View>
        ))}
      </View>
      {shown.length < attempts.length && (
        <Button
          variant="secondary"
          title={t('Show all {count}', { count: attempts.length })}
          onPress={() => setWhole(true)}
        />
      )}
    </StatsSection>
  );
}

function AttemptRow({ attempt }: { attempt: RouteAttempt }) {
  const { t, language } = useLocalization();
  const { startedAt, isCompleted, coveragePercent, isReversed, isPersonalBest, elapsedSeconds } = attempt;
  const when = new Date(startedAt).toLocaleString(toDeviceLocale(language), {
    dateStyle: 'medium',
    timeStyle: 'short',
  });
  const status = isCompleted
    ? t('Completed')
    : t('Ran {percent}%', { percent: partialCoveragePercent(coveragePercent) });
  return (
    <>
      <View style={styles.texts}>
        <Text variant="bodyLarge" numberOfLines={1}>
          {when}
        </Text>
        <SourceCredit text={attempt.sourceAttribution ?? ''} size="xs" />
        <Text variant="bodySmall" color="textSecondary">
          {[status, ...(isReversed ? [t('Reverse')] : [])].join(' · ')}
        </Text>
      </View>
      {isPersonalBest && <PillBadge icon="trophy" label={t('PB')} />}
      {isCompleted && elapsedSeconds !== null && (
        <Text variant="numberSmall">{formatElapsed(elapsedSeconds)}</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  texts: { flex: 1, gap: 2 },
});
