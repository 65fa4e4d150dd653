/*
 * Connects one workout entry, known by its key, to the card that draws it. Entries with a card of
 * their own kind go to SpecialCard; the others get WorkoutExerciseCard with the effort scale, the
 * fold state and, while logging, the guide and the first tour step. The component subscribes to
 * small derived parts of the entry instead of the entry itself, so a typed value doesn't redraw it
 * unless one of those parts changes.
 */
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { isProgressionSet } from '@corvanta/shared/src/training/progression/progressionSets';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { memo, type ReactNode } from 'react';
import { hasSpecialCard, SpecialWorkoutDataCard } from './SpecialWorkoutDataCard';
import type { TourStep } from './MaybeTourZone';
import { WorkoutExerciseCard } from './WorkoutExerciseCard';
import { useStorePart } from '#/hooks/useStorePart';
import { useAuth } from '#/lib/session/useAuth';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useEffortScale } from './useEffortScale';
import { ExerciseGuideHeader } from '#/features/training/progression/ExerciseGuideHeader';
import { useEntry, useEntryPart } from '#/features/training/active-workout/WorkoutEntries';

interface OpenExerciseCardProps {
  entryKey: string;
  index: number;
  isLast: boolean;
  /** False where the card stands alone and always shows its sets. */
  canCollapse?: boolean | undefined;
  wrapHeader?: ((header: ReactNode, openMenu: () => void) => ReactNode) | undefined;
}

/** On the first exercise: where to log. */
const FIRST_SET: Readonly<Record<number, TourStep>> = {
  1: {
    stepKey: 'sets',
    name: phrase('Log your sets'),
    description: phrase('Tap a set to enter your reps and weight as you go.'),
    order: 1,
  },
};

/** An entry of the workout on screen as the person settled that it is shown and logged. */
export const OpenExerciseCard = memo(function OpenExerciseCard({
  entryKey,
  index,
  isLast,
  canCollapse = true,
  wrapHeader,
}: OpenExerciseCardProps) {
  const { measurementSystem } = useAuth();
  const [effortScale, setEffortScale] = useEffortScale();
  // The entry can be undefined for a key that has no entry, which counts as not special.
  const isSpecial = useEntryPart(entryKey, (entry) => entry !== undefined && hasSpecialCard(entry));
  const { view, purpose } = useEntriesHolder();
  // Folds live in the shared view under the entry's key, and a key without a record means open.
  // They are read even if canCollapse is false, but then have no effect.
  const isCollapsed = useStorePart(view, ({ collapsed }) => collapsed[entryKey] ?? false);
  // Three answers are possible: true, false, or undefined where no set counts for progression. The
  // card gets them unchanged, so undefined must not be turned into false.
  const isExcluded = useEntryPart(entryKey, isLeftOut);
  // Builds on the state handed to the callback and copies the map, so the folds of other cards and
  // the rest of the view are kept.
  const fold = (next: boolean) =>
    void view.update((now) => ({ ...now, collapsed: { ...now.collapsed, [entryKey]: next } }));
  // Stands after all the hooks because the answer can change while the card is mounted, for
  // example once an exercise is picked from a choice list, and React needs the same hooks on each
  // render.
  if (isSpecial) return <SpecialCard entryKey={entryKey} />;
  return (
    <WorkoutExerciseCard
      entryKey={entryKey}
      measurementSystem={measurementSystem}
      keyboardGroupOrder={index}
      isFirst={index === 0}
      isLast={isLast}
      isCollapsed={canCollapse && isCollapsed}
      onCollapsedChange={canCollapse ? fold : undefined}
      effortScale={effortScale}
      onEffortScaleChange={setEffortScale}
      wrapHeader={wrapHeader}
      tourSteps={index === 0 && purpose === 'log' ? FIRST_SET : undefined}
      guide={purpose === 'log' && <ExerciseGuideHeader entryKey={entryKey} />}
      isExcludedFromProgression={isExcluded}
    />
  );
});

export const renderOpenCard = (entryKey: string, options: Omit<OpenExerciseCardProps, 'entryKey'>) => (
  <OpenExerciseCard entryKey={entryKey} {...options} />
);

/** Whether progression skips the exercise. Undefined for exercises without a weight. */
const isLeftOut = (entry: WorkoutDataEntry | undefined) =>
  entry?.exerciseData?.some(isProgressionSet)
    ? progressionAdditionalData(entry).excludeFromProgression === true
    : undefined;

/**
 * Subscribes to the whole entry, which the special cards need. Being a component of its own, it
 * keeps that subscription away from ordinary exercises. If the entry is gone, nothing is drawn.
 */
function SpecialCard({ entryKey }: { entryKey: string }) {
  const entry = useEntry(entryKey);
  return entry && <SpecialWorkoutDataCard workoutData={entry} />;
}
