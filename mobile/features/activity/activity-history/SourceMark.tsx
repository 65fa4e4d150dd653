import { activityCredit } from '@corvanta/shared/src/activity/activityCredit';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { getActivitySourceBadge } from '@corvanta/shared/src/activity/sourceBadge';
import { StyleSheet } from 'react-native';
import { SourceCredit, type SourceCreditProps } from '#/components/rows/SourceCredit';
import { healthLogoFor } from '#/features/health/access/healthLogoFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CapturedImage } from '#/platform/capture/CapturedImage';

const HEALTH_PLATFORMS = ['HEALTHKIT', 'HEALTH_CONNECT'];

/** Where an activity was taken over from: a health platform's picture, or the name of the device that measured it. */
export function SourceMark({
  activity,
  tone,
}: { activity: FitnessActivity } & Pick<SourceCreditProps, 'tone'>) {
  const { t } = useLocalization();
  const { source } = activity;
  const label = getActivitySourceBadge(source)?.label;
  if (!HEALTH_PLATFORMS.includes(source)) {
    const credit = activityCredit(activity) ?? label ?? '';
    return <SourceCredit text={credit} tone={tone} size="xs" style={styles.credit} />;
  }
  return (
    <CapturedImage
      source={healthLogoFor(source)}
      contentFit="contain"
      accessibilityLabel={t('Synced from: {source}', { source: label ?? '' })}
      style={styles.logo}
    />
  );
}

const styles = StyleSheet.create({ logo: { width: 16, height: 16 }, credit: { flexShrink: 1 } });
