import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, CARD, face, ON_ONE_LINE, shape, words } from './lookKit';
import thumbnail from './pictures/handheld-lcd.webp';

const PIXELS = 'CV-Silkscreen';
const DARK = '#1F2D12';
const LIGHT = '#C4D396';
const SCREEN = box(104, 166, 872, 1134);
const MOST_FIGURES = 4;

/** A window of a game at the foot of the screen: two figures in a row. */
function arrange(card: CardContext): VaviLayer[] {
  const figures = cardFigures(card).slice(0, MOST_FIGURES);
  const rows = Math.ceil(figures.length / 2);
  const height = rows * 104 + (rows > 0 ? 24 : 0);
  const top = SCREEN.y + SCREEN.height - height - 18;
  const half = (SCREEN.width - 84) / 2;
  return [
    ...(rows > 0
      ? [
          shape('window', 'rect', box(SCREEN.x + 18, top, SCREEN.width - 36, height), {
            fill: LIGHT,
            stroke: DARK,
            strokeWidth: 6,
            zIndex: 5,
          }),
        ]
      : []),
    ...figures.flatMap(({ label, value, unit }, index) => {
      const x = SCREEN.x + 42 + (index % 2) * half;
      const y = top + 22 + Math.floor(index / 2) * 104;
      return [
        words(`label-${index}`, label, face(PIXELS, 28, '#55703A'), box(x, y, half - 20, 20), CAPITALS),
        words(
          `figure-${index}`,
          unit ? `${value} ${unit}` : value,
          face(PIXELS, 60, DARK, { letterSpacing: -2 }),
          box(x, y + 32, half - 48, 42),
          { ...CAPITALS, ...ON_ONE_LINE },
        ),
      ];
    }),
  ];
}

export const presetHandheldLcd: VaviPreset = {
  id: 'handheld-lcd',
  name: phrase('Handheld LCD'),
  category: 'play',
  backgroundColor: '#123F3B',
  thumbnail,
  layers: [
    shape('console', 'handheld', CARD, { zIndex: 0 }),
    shape('landscape', 'lcd-landscape', SCREEN, { zIndex: 1 }),
    shape('emblem', 'emblem', box(SCREEN.x + 150, SCREEN.y + 200, SCREEN.width - 300, 560), {
      stroke: DARK,
      strokeWidth: 20,
      zIndex: 2,
    }),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      placeholderAlign: 'center',
      rect: SCREEN,
      zIndex: 3,
      filter: 'grayscale(1) contrast(1.2) brightness(0.8) sepia(1) hue-rotate(30deg) saturate(1.4)',
      label: phrase('Photo'),
    },
    shape('head', 'rect', box(SCREEN.x, SCREEN.y, SCREEN.width, 116), { fill: DARK, zIndex: 5 }),
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: face(PIXELS, 68, LIGHT, { lineHeight: 52, letterSpacing: -2 }),
      rect: box(SCREEN.x + 26, SCREEN.y + 16, SCREEN.width - 52, 84),
      maxLines: 2,
      align: 'left',
      transform: 'uppercase',
    }),
    shape('grid', 'lcd-grid', SCREEN, { zIndex: 30 }),
    words(
      'slogan',
      phrase('Runs on snacks'),
      face('Inter-SemiBold', 24, '#C9CCD6', { letterSpacing: 2 }),
      box(350, 103, 380, 30),
      { ...CAPITALS, textAlign: 'center', editable: true },
    ),
    words(
      'brand',
      'CORVANTA',
      face('CV-BankGothic', 52, '#8C4A00', { letterSpacing: 6 }),
      box(90, 1394, 420, 42),
    ),
    dataLine({
      id: 'kind',
      fields: ['activityType', 'date'],
      font: face('Inter-Bold', 30, '#8C4A00', { letterSpacing: 1 }),
      rect: box(540, 1394, 450, 24),
      separator: ' · ',
      align: 'right',
    }),
    dataLine({
      id: 'credit',
      fields: ['credit'],
      font: face('Inter-SemiBold', 24, '#8C4A00'),
      rect: box(540, 1432, 450, 20),
      align: 'right',
    }),
  ],
  arrange,
};
