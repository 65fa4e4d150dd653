import { lazy, Suspense } from 'react';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { TrainChrome } from './TrainChrome';
import { TrainingLibrary } from './TrainingLibrary';

// The activities' glyphs would be a fifth of what Train loads at the start.
const ActivityToday = lazy(async () => ({
  default: (await import('#/features/activity/launcher/ActivityToday')).ActivityToday,
}));

const TrainingHistory = lazy(async () => ({ default: (await import('./TrainingHistory')).TrainingHistory }));

type OtherSection = Exclude<TrainSection, 'workout'>;

/** A section beside the workout. */
export function TrainSectionPane({ section }: { section: OtherSection }) {
  if (section === 'library') return <TrainingLibrary />;
  if (section === 'history') {
    return (
      <Suspense fallback={<TrainChrome>{null}</TrainChrome>}>
        <TrainingHistory />
      </Suspense>
    );
  }
  return (
    <TrainChrome>
      <Suspense fallback={null}>
        <ActivityToday />
      </Suspense>
    </TrainChrome>
  );
}
