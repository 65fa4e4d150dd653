import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import { textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, CARD, face, shape, words } from './lookKit';
import thumbnail from './pictures/holo-card.webp';

const GOLD = '#FFE9A8';
const WHITE = '#FFFFFF';
const QUIET = 'rgba(255,255,255,0.66)';
const LEFT = 132;
const WIDTH = 816;
const FOOT = 1676;
const ROW = 118;
const MAIN = face('CV-Anton', 78, WHITE);
const UNIT = face('Inter-Bold', 34, GOLD);
const COLORS = ['#FF7BD5', '#7DE2FF', '#B6FF7D', '#FFD23F'];

/** The main number stands where others have points of life, and all further ones are moves. */
function arrange(card: CardContext): VaviLayer[] {
  const [main, ...others] = cardFigures(card);
  const moves = others.slice(0, 4);
  const movesTop = FOOT - moves.length * ROW;
  const unitWidth = main?.unit ? textWidth(main.unit, UNIT) + 12 : 0;
  const mainWidth = main ? Math.min(textWidth(main.value, MAIN), 300) : 0;
  const picture = box(LEFT, 268, WIDTH, movesTop - 110 - 268);
  return [
    ...(main
      ? [
          words('main-unit', main.unit, UNIT, box(LEFT + WIDTH - unitWidth, 166, unitWidth, 64), {
            textAlign: 'right',
            verticalAlign: 'bottom',
          }),
          words(
            'main',
            main.value,
            MAIN,
            box(LEFT + WIDTH - unitWidth - mainWidth - 4, 166, mainWidth + 4, 64),
            { verticalAlign: 'bottom' },
          ),
        ]
      : []),
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: face('Inter-ExtraBold', 58, WHITE, { lineHeight: 52 }),
      rect: box(LEFT, 158, WIDTH - mainWidth - unitWidth - (main ? 40 : 0), 80),
      maxLines: 2,
      align: 'left',
    }),
    shape('burst', 'holo-burst', picture, { zIndex: 2 }),
    shape(
      'emblem',
      'emblem',
      box(picture.x + 150, picture.y + 90, picture.width - 300, picture.height - 180),
      { stroke: WHITE, strokeWidth: 22, zIndex: 3 },
    ),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      placeholderAlign: 'center',
      rect: picture,
      zIndex: 4,
      label: phrase('Photo'),
    },
    shape('foil', 'holo-foil', picture, { zIndex: 5 }),
    shape('band', 'rect', box(LEFT + 40, movesTop - 132, WIDTH - 80, 56), { fill: GOLD, borderRadius: 28 }),
    dataLine({
      id: 'kind',
      fields: ['activityType', 'muscleGroups', 'date', 'location'],
      font: face('Inter-Bold', 27, '#17122F', { letterSpacing: 1 }),
      rect: box(LEFT + 70, movesTop - 132, WIDTH - 140, 56),
      separator: '  ·  ',
    }),
    ...moves.flatMap(({ label, value, unit }, index) => {
      const y = movesTop + index * ROW;
      return [
        shape(`cost-${index}`, 'energy-dots', box(LEFT, y + 28, 180, 44), {
          fill: COLORS[index] ?? GOLD,
          measure: Math.max(1, 3 - index),
        }),
        words(`move-${index}`, label, face('Inter-Bold', 42, WHITE), box(LEFT + 184, y + 20, 340, 60)),
        words(
          `power-${index}`,
          unit ? `${value} ${unit}` : value,
          face('CV-Anton', 52, WHITE),
          box(LEFT + 530, y + 20, 286, 60),
          { textAlign: 'right' },
        ),
        ...(index > 0
          ? [shape(`line-${index}`, 'rect', box(LEFT, y - 7, WIDTH, 2), { fill: 'rgba(255,255,255,0.2)' })]
          : []),
      ];
    }),
  ];
}

export const presetHoloCard: VaviPreset = {
  id: 'holo-card',
  name: phrase('Holo card'),
  category: 'play',
  backgroundColor: '#0B0820',
  thumbnail,
  layers: [
    shape('ground', 'holo-ground', CARD, { zIndex: 0 }),
    words(
      'rarity',
      phrase('★ Legendary effort'),
      face('Inter-Bold', 24, GOLD, { letterSpacing: 1 }),
      box(LEFT, 1722, 400, 20),
      { editable: true, ...CAPITALS },
    ),
    dataLine({
      id: 'credit',
      fields: ['credit'],
      font: face('Inter-SemiBold', 22, QUIET),
      rect: box(LEFT + 410, 1722, 406, 20),
      align: 'right',
    }),
  ],
  arrange,
};
