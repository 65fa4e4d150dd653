import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { TrainChrome } from './TrainChrome';
import { TrainingHistory } from './TrainingHistory';
import { TrainingLibrary } from './TrainingLibrary';

type OtherSection = Exclude<TrainSection, 'workout'>;

/** A section beside the workout. */
export function TrainSectionPane({ section }: { section: OtherSection }) {
  if (section === 'library') return <TrainingLibrary />;
  if (section === 'history') return <TrainingHistory />;
  return (
    <TrainChrome>
      <ComingCardio />
    </TrainChrome>
  );
}

function ComingCardio() {
  const { t } = useLocalization();
  return (
    <WorkspaceScroll contentStyle={{ justifyContent: 'center' }}>
      <EmptyState
        icon="walk-outline"
        title={t("This part isn't ready yet")}
        message={t('Runs, rides and everything else that makes you breathe.')}
      />
    </WorkspaceScroll>
  );
}
