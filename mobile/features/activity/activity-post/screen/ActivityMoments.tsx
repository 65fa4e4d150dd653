import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What somebody marked while they danced. Only its owner gets the private ones. */
export function ActivityMoments({ activity }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const moments = activity.privateMoments ?? activity.moments ?? [];
  if (moments.length === 0) return null;
  return (
    <MenuSection title={t('Moments')} margin="mx-0" marginBottom="mb-0">
      {moments.map(({ offsetSeconds, label }, place) => (
        <ListItem
          key={place}
          icon="sparkles-outline"
          title={label?.trim() || t('A moment')}
          right={clockText(Math.round(offsetSeconds))}
        />
      ))}
    </MenuSection>
  );
}
