import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import { VECTOR_FACE } from '@corvanta/shared/src/share-cards/letters/vectorLetters';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CARD, face, ON_ONE_LINE, shape, words } from './lookKit';
import thumbnail from './pictures/vector-arcade.webp';

const PICTURE = box(130, 452, 820, 760);
const COLORS = ['#5CFFB1', '#5CE1FF', '#FF7AE5', '#FFD65C'];

const beam = (size: number, color: string) => face(VECTOR_FACE, size, color, { lineHeight: size * 1.42 });

/** The numbers fly towards whoever looks: each row is larger than the one behind it. */
function arrange(card: CardContext): VaviLayer[] {
  const [first, ...others] = cardFigures(card).slice(0, 4);
  if (!first) return [];
  const width = 920 / Math.max(others.length, 1);
  return [
    words(
      'first',
      `${first.value} ${first.unit}`.trim(),
      beam(150, COLORS[0] ?? ''),
      box(80, 1350, 920, 150),
      { textAlign: 'center' },
    ),
    words('first-label', first.label, beam(26, '#B8C4FF'), box(80, 1290, 920, 26), { textAlign: 'center' }),
    ...others.flatMap(({ label, value, unit }, index) => {
      const x = 80 + index * width;
      return [
        words(`label-${index}`, label, beam(24, '#B8C4FF'), box(x + 14, 1604, width - 28, 24), {
          textAlign: 'center',
        }),
        words(
          `figure-${index}`,
          `${value} ${unit}`.trim(),
          beam(62, COLORS[index + 1] ?? ''),
          box(x + 26, 1660, width - 52, 62),
          { ...ON_ONE_LINE, textAlign: 'center' },
        ),
      ];
    }),
  ];
}

export const presetVectorArcade: VaviPreset = {
  id: 'vector-arcade',
  name: phrase('Vector arcade'),
  category: 'play',
  backgroundColor: '#03040C',
  thumbnail,
  layers: [
    shape('space', 'vector-space', CARD, { zIndex: 0 }),
    shape('emblem', 'vector-emblem', box(190, 500, 700, 520), { stroke: '#5CE1FF', zIndex: 1 }),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      placeholderAlign: 'center',
      rect: PICTURE,
      zIndex: 2,
      filter: 'grayscale(1) contrast(1.35) brightness(0.7) sepia(1) hue-rotate(180deg) saturate(1.9)',
      label: phrase('Photo'),
    },
    shape(
      'frame',
      'vector-frame',
      box(PICTURE.x - 24, PICTURE.y - 24, PICTURE.width + 48, PICTURE.height + 48),
      { stroke: '#5CE1FF', zIndex: 3 },
    ),
    words('player', phrase('Player 1'), beam(32, '#FF7AE5'), box(80, 92, 420, 32), { editable: true }),
    dataLine({
      id: 'date',
      fields: ['date'],
      font: beam(32, '#FFD65C'),
      rect: box(580, 92, 420, 32),
      align: 'right',
    }),
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: beam(104, '#FFFFFF'),
      rect: box(80, 184, 920, 196),
      maxLines: 3,
    }),
    dataLine({
      id: 'credit',
      fields: ['activityType', 'credit'],
      font: beam(26, '#B8C4FF'),
      rect: box(80, 1820, 920, 26),
      separator: ' · ',
    }),
  ],
  arrange,
};
