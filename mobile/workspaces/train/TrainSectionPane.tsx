import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { EmptyState } from '#/components/kit/EmptyState';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { TrainChrome } from './TrainChrome';
import { TrainingLibrary } from './TrainingLibrary';

type OtherSection = Exclude<TrainSection, 'workout'>;
type ComingSection = Exclude<OtherSection, 'library'>;

const COMING: Record<ComingSection, { icon: IconName; line: Phrase }> = {
  cardio: { icon: 'walk-outline', line: phrase('Runs, rides and everything else that makes you breathe.') },
  history: { icon: 'time-outline', line: phrase('Everything you have trained, week by week.') },
};

/** A section beside the workout. */
export const TrainSectionPane = ({ section }: { section: OtherSection }) => (
  <TrainChrome>{section === 'library' ? <TrainingLibrary /> : <ComingPane section={section} />}</TrainChrome>
);

function ComingPane({ section }: { section: ComingSection }) {
  const { t } = useLocalization();
  const { icon, line } = COMING[section];
  return (
    <WorkspaceScroll contentStyle={{ justifyContent: 'center' }}>
      <EmptyState icon={icon} title={t("This part isn't ready yet")} message={t(line)} />
    </WorkspaceScroll>
  );
}
