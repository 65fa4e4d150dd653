import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { collageLayouts } from '@corvanta/shared/src/share-cards/collages/collageLayouts';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import { textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, face, shape, words } from './lookKit';
import thumbnail from './pictures/scrapbook.webp';

const WHITE = '#FFFFFF';
const TYPED = face('CV-SpecialElite', 46, '#2A2622');
const SLIP = 84;
const GAP = 26;
const MOST_WIDTH = 960;
const TURNS = [-2.5, 1.6, -1.2];

/** A title by hand, and its numbers on slips of paper. */
function arrange(card: CardContext): VaviLayer[] {
  const slips = cardFigures(card)
    .slice(0, 3)
    // A plain count says nothing by itself.
    .map(({ label, value, unit }) => (unit || /^\d+$/.test(value) ? `${value} ${unit || label}` : value))
    .map((text) => ({ text, width: textWidth(text, TYPED) + 64 }));
  const whole = slips.reduce((sum, { width }) => sum + width + GAP, -GAP);
  const fit = Math.min(1, MOST_WIDTH / whole);
  const lefts = slips.map((_, index) =>
    slips.slice(0, index).reduce((x, { width }) => x + (width + GAP) * fit, 540 - (whole * fit) / 2),
  );
  const hasSlips = slips.length > 0;
  return [
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: face('CV-PermanentMarker', 108, WHITE, { lineHeight: 104 }),
      rect: box(60, hasSlips ? 1520 : 1600, 960, 170),
      rotation: -2,
      maxLines: 2,
    }),
    ...slips.flatMap(({ text, width }, index) => {
      const rect = box(lefts[index] ?? 0, 1734, width * fit, SLIP);
      const rotation = TURNS[index] ?? 0;
      return [
        shape(`slip-${index}`, 'paper-slip', rect, { fill: '#FBF6EA', rotation }),
        words(
          `figure-${index}`,
          text,
          TYPED,
          { ...rect, x: rect.x + 24, width: rect.width - 48 },
          { textAlign: 'center', rotation },
        ),
      ];
    }),
  ];
}

export const presetScrapbook: VaviPreset = {
  id: 'scrapbook',
  name: phrase('Scrapbook'),
  category: 'photos',
  backgroundColor: '#000000',
  thumbnail,
  layers: [
    dataLine({
      id: 'when',
      fields: ['date', 'location', 'credit'],
      font: face('CV-SpecialElite', 30, WHITE),
      rect: box(60, 1850, 960, 26),
      separator: ' · ',
    }),
  ],
  arrange,
  collageLayouts: collageLayouts.map(({ id }) => id),
};
