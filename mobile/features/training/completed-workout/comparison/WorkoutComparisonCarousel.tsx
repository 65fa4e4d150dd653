import {
  comparisonName,
  formatWorkoutComparisonCount,
  getInitialComparisonEntryIndex,
  getVisibleComparisonEntries,
} from '@corvanta/shared/src/training/comparisons/comparisons';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { useMemo, useState } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { completedWorkoutPlaces } from '../completedWorkoutPlaces';
import { ComparisonCarousel } from './ComparisonCarousel';
import { COMPARISON_CARD_HEIGHT, ComparisonFrame } from './ComparisonFrame';
import type { CompletionTheme } from './completionThemes';

interface WorkoutComparisonCarouselProps {
  massKg: number;
  /** The same as people read it, with its unit. */
  massText: string;
  onThemeChange: (theme: CompletionTheme) => void;
}

/** The lifted weight as a number of things that everybody knows. */
export function WorkoutComparisonCarousel({
  massKg,
  massText,
  onThemeChange,
}: WorkoutComparisonCarouselProps) {
  const { t } = useLocalization();
  const { hiddenModes } = completedWorkoutPlaces.use();
  const cards = useMemo(
    () => getVisibleComparisonEntries(hiddenModes).map((entry) => ({ ...entry, key: entry.item.name })),
    [hiddenModes],
  );
  const [initialIndex] = useState(() => getInitialComparisonEntryIndex(cards, massKg));
  return (
    <ComparisonCarousel
      cards={cards}
      initialIndex={initialIndex}
      height={COMPARISON_CARD_HEIGHT}
      onThemeChange={onThemeChange}
      renderCard={({ item, themeIndex }, { isActive }) => {
        const count = formatWorkoutComparisonCount(massKg / item.weight);
        return (
          <ComparisonFrame
            img={item.img}
            themeIndex={themeIndex}
            line={t('You lifted {weight}', { weight: massText })}
            value={count}
            name={t(phraseFromData(comparisonName(item, count)))}
            isActive={isActive}
          />
        );
      }}
    />
  );
}
