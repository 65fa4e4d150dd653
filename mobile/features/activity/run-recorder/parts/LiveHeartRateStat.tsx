import { useLocalization } from '#/lib/localization/useLocalization';
import { useCurrentHeartRate } from '../../heart-rate/heartRateState';
import { StatBlock } from './StatBlock';

/** The beats of a heart-rate monitor, as long as there is one. */
export function LiveHeartRateStat() {
  const { t } = useLocalization();
  const reading = useCurrentHeartRate();
  return reading && <StatBlock value={String(reading.bpm)} label={t('bpm')} />;
}
