import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { TrainChrome } from './TrainChrome';
import { TrainingLibrary } from './TrainingLibrary';

// The activities' glyphs would be a fifth of what Train loads at the start.
const ActivityToday = createLazyPart(
  async () => (await import('#/features/activity/launcher/ActivityToday')).ActivityToday,
  () => <ComingPart />,
);

export const TrainingHistory = createLazyPart(
  async () => (await import('./TrainingHistory')).TrainingHistory,
  () => (
    <TrainChrome>
      <ComingPart />
    </TrainChrome>
  ),
);

type OtherSection = Exclude<TrainSection, 'workout'>;

/** A section beside the workout. */
export function TrainSectionPane({ section }: { section: OtherSection }) {
  if (section === 'library') return <TrainingLibrary />;
  if (section === 'history') return <TrainingHistory />;
  return (
    <TrainChrome>
      <ActivityToday />
    </TrainChrome>
  );
}
