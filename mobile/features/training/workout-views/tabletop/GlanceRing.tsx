import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Glance } from './glance';
import { ProgressRing } from '#/components/feedback/ProgressRing';

interface GlanceRingProps {
  glance: Glance;
  size: number;
  restTotalSeconds: number;
}

/** The sets that are done, or the rest that is left. */
export function GlanceRing({ glance, size, restTotalSeconds }: GlanceRingProps) {
  const { t } = useLocalization();
  const { resting, clock, allDone, totalSets, doneCount, segments } = glance;
  const count = allDone ? totalSets : segments.length;
  const setProgress = allDone ? 1 : doneCount / Math.max(1, count);
  const total = resting ? formatTimerDisplay(restTotalSeconds) : String(count);
  const value = allDone ? totalSets : doneCount;
  return (
    <ProgressRing size={size} progress={resting ? clock.restProgress : setProgress}>
      <Text variant="h4" role="none" color="textSecondary">
        {resting ? t('Rest') : t('Sets done')}
      </Text>
      <Text variant="numberLarge" numberOfLines={1} style={{ fontSize: size * 0.26, lineHeight: size * 0.3 }}>
        {resting ? formatTimerDisplay(clock.rest) : value}
      </Text>
      <Text variant="h4" role="none" color="textSecondary">
        {t('of {{total}}', { total })}
      </Text>
    </ProgressRing>
  );
}
