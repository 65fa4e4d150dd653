import { type RecordedRun, shownSeconds } from '@corvanta/shared/src/activity/RecordedRun';
import { distanceUnitLabel, distanceValue } from '@corvanta/shared/src/activity/runFigures';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { StatBlock } from '../parts/StatBlock';
import { TempoStat } from '../parts/TempoStat';

type RunFigures = Pick<
  RecordedRun,
  'type' | 'distanceM' | 'movingSec' | 'durationSec' | 'avgPaceSecPerKm' | 'avgSpeedKmh'
>;

/** What a recording came to. */
export function RunSummary({ run }: { run: RunFigures }) {
  const { t } = useLocalization();
  const { measurementSystem: units } = useAuth();
  const { type, distanceM, avgPaceSecPerKm, avgSpeedKmh } = run;
  const seconds = shownSeconds(run);
  // The clock on the page before has counted the red lights, too.
  const hasStood = seconds < Math.round(run.durationSec);
  return (
    <Card style={styles.card}>
      <StatBlock value={distanceValue(distanceM, units).toFixed(2)} label={t(distanceUnitLabel(units))} />
      <TempoStat activityId={type} units={units} {...{ avgPaceSecPerKm, avgSpeedKmh }} />
      <StatBlock
        value={formatTimerDisplay(seconds)}
        label={hasStood ? t('moving time') : t('time', 'of a recording')}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { flexDirection: 'row', gap: spacing.sm } });
