import type { RecordedRun } from '@corvanta/shared/src/activity/RecordedRun';
import { resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import {
  distanceUnitLabel,
  distanceValue,
  formatPace,
  paceForUnits,
  paceUnitLabel,
  speedForUnits,
  speedUnitLabel,
} from '@corvanta/shared/src/recording/runFigures';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { StatBlock } from '../parts/StatBlock';

type RunFigures = Pick<RecordedRun, 'type' | 'distanceM' | 'durationSec' | 'avgPaceSecPerKm' | 'avgSpeedKmh'>;

/** What a recording came to. */
export function RunSummary({ run }: { run: RunFigures }) {
  const { t } = useLocalization();
  const { measurementSystem: units } = useAuth();
  const isRide = resolveActivity(run.type).metric === 'speed';
  const figures: [value: string, label: Phrase][] = [
    [distanceValue(run.distanceM, units).toFixed(2), distanceUnitLabel(units)],
    isRide
      ? [speedForUnits(run.avgSpeedKmh, units).toFixed(1), speedUnitLabel(units)]
      : [formatPace(paceForUnits(run.avgPaceSecPerKm, units)), paceUnitLabel(units)],
  ];
  return (
    <Card style={styles.card}>
      {figures.map(([value, label]) => (
        <StatBlock key={label.source} value={value} label={t(label)} />
      ))}
      <StatBlock value={formatTimerDisplay(run.durationSec)} label={t('time', 'of a recording')} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { flexDirection: 'row', gap: spacing.sm } });
