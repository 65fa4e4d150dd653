import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { collageLayouts } from '@corvanta/shared/src/share-cards/collages/collageLayouts';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, face, heightOf, ON_ONE_LINE, words } from './lookKit';

const WHITE = '#FFFFFF';
const QUIET = 'rgba(255,255,255,0.72)';
const LEFT = 64;
const WIDTH = 952;
const FOOT = 1844;
const TITLE = face('CV-ClashDisplay', 92, WHITE, { lineHeight: 94 });

/** Photos without anything on them but a title and its numbers, at the foot of the card. */
function arrange(card: CardContext): VaviLayer[] {
  const figures = cardFigures(card).slice(0, 3);
  const figuresTop = FOOT - (figures.length > 0 ? 92 : 0);
  const title = heightOf(cardText('workoutTitle', card), TITLE, { width: WIDTH, maxLines: 2, height: 170 });
  const titleTop = figuresTop - (figures.length > 0 ? 48 : 0) - title;
  const column = WIDTH / 3;
  return [
    dataLine({
      id: 'when',
      fields: ['activityType', 'date', 'location', 'credit'],
      font: face('Inter-Bold', 26, QUIET, { letterSpacing: 4 }),
      rect: box(LEFT, titleTop - 48, WIDTH, 20),
      separator: '  ·  ',
      align: 'left',
      transform: 'uppercase',
    }),
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: TITLE,
      rect: box(LEFT, titleTop, WIDTH, title),
      maxLines: 2,
      align: 'left',
    }),
    ...figures.flatMap(({ label, value, unit }, index) => {
      const x = LEFT + index * column;
      return [
        words(
          `figure-${index}`,
          unit ? `${value} ${unit}` : value,
          face('Inter-ExtraBold', 58, WHITE, { letterSpacing: -1 }),
          box(x, figuresTop, column - 24, 44),
          ON_ONE_LINE,
        ),
        words(
          `label-${index}`,
          label,
          face('Inter-Bold', 22, QUIET, { letterSpacing: 3 }),
          box(x, figuresTop + 70, column - 24, 18),
          CAPITALS,
        ),
      ];
    }),
  ];
}

export const presetCollage: VaviPreset = {
  id: 'collage',
  name: phrase('Collage'),
  category: 'photos',
  backgroundColor: '#000000',
  layers: [],
  arrange,
  collageLayouts: collageLayouts.map(({ id }) => id),
};
