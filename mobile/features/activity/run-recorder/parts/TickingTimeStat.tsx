import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatBlock } from './StatBlock';

/** The recording's time, which goes on between two positions. */
export function TickingTimeStat({ getSeconds }: { getSeconds: () => number }) {
  const { t } = useLocalization();
  useNow(1000);
  return <StatBlock value={formatTimerDisplay(getSeconds())} label={t('time', 'of a recording')} />;
}
