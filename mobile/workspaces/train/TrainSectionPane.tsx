import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { EmptyState } from '#/components/kit/EmptyState';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { TrainChrome } from './TrainChrome';

type OtherSection = Exclude<TrainSection, 'workout'>;

const COMING: Record<OtherSection, { icon: IconName; line: Phrase }> = {
  cardio: { icon: 'walk-outline', line: phrase('Runs, rides and everything else that makes you breathe.') },
  history: { icon: 'time-outline', line: phrase('Everything you have trained, week by week.') },
  library: { icon: 'albums-outline', line: phrase('Your programs and workouts.') },
};

/** A section beside the workout. */
export function TrainSectionPane({ section }: { section: OtherSection }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { icon, line } = COMING[section];
  return (
    <TrainChrome>
      <WorkspaceScroll contentStyle={{ justifyContent: 'center' }}>
        <EmptyState
          icon={icon}
          title={t("This part isn't ready yet")}
          message={t(line)}
          {...(section === 'library' && {
            actionLabel: t('Browse exercises'),
            onAction: () => navigation.navigate('MainTabs', { screen: 'DududaruTab' }),
          })}
        />
      </WorkspaceScroll>
    </TrainChrome>
  );
}
