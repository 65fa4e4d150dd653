import { PACE_COMPARISON_ITEMS } from '@corvanta/shared/src/training/comparisons/comparisonItems.table';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { formatMeasurementValue } from '@corvanta/shared/src/training/measurements/formatMeasurement';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { ComparisonCarousel } from './ComparisonCarousel';
import { COMPARISON_CARD_HEIGHT, ComparisonFrame } from './ComparisonFrame';
import type { CompletionTheme } from './completionThemes';

interface PaceComparisonCarouselProps {
  speedKmh: number;
  onThemeChange: (theme: CompletionTheme) => void;
}

const CARDS = PACE_COMPARISON_ITEMS.map((item, themeIndex) => ({ ...item, themeIndex, key: item.name }));

/** A speed beside those of animals. It opens on the first that is at least as fast. */
export function PaceComparisonCarousel({ speedKmh, onThemeChange }: PaceComparisonCarouselProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const faster = CARDS.findIndex((card) => card.speedKmh >= speedKmh);
  const speedText = (kmh: number) => formatMeasurementValue(kmh, 'SPEED', measurementSystem);
  return (
    <ComparisonCarousel
      cards={CARDS}
      initialIndex={faster < 0 ? CARDS.length - 1 : faster}
      height={COMPARISON_CARD_HEIGHT}
      onThemeChange={onThemeChange}
      renderCard={({ img, name, themeIndex, speedKmh: itemSpeed }, { isActive }) => (
        <ComparisonFrame
          img={img}
          themeIndex={themeIndex}
          line={t('You did {speed}', { speed: speedText(speedKmh) })}
          value={speedText(itemSpeed)}
          name={t(phraseFromData(name))}
          isActive={isActive}
        />
      )}
    />
  );
}
