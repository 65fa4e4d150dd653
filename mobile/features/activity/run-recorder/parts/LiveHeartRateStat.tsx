import { liveHeartRate } from '#/features/training/workout-views/liveHeartRate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatBlock } from './StatBlock';

/** The beats of a heart-rate monitor, as long as there is one. */
export function LiveHeartRateStat() {
  const { t } = useLocalization();
  const { reading } = liveHeartRate.use();
  return reading ? <StatBlock value={String(reading.bpm)} label={t('bpm')} /> : null;
}
