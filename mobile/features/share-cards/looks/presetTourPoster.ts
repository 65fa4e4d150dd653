import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import { fitNames } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, face, ON_ONE_LINE, shape, words } from './lookKit';
import { setList } from '../widgets/setList';
import { stackedTitle } from './stackedTitle';
import thumbnail from './pictures/tour-poster.webp';

const PAPER = '#F6E7C6';
const RED = '#E4412A';
const NIGHT = '#1A1C3A';
const LEFT = 70;
const WIDTH = 940;
const FOOT = 1842;
const ROW = 52;
const MOST_ROWS = 12;

/** Three inks on paper. The longer the list at its foot, the smaller the picture. */
function arrange(card: CardContext): VaviLayer[] {
  const list = setList(card, MOST_ROWS);
  const rows = Math.ceil(list.length / 2);
  const figures = cardFigures(card).slice(0, 3);
  const listTop = FOOT - rows * ROW;
  const figuresTop = listTop - (rows > 0 ? 52 : 0) - (figures.length > 0 ? 116 : 0);
  const ground = figuresTop - 82;
  const title = stackedTitle(
    cardText('workoutTitle', card),
    face('CV-Anton', 200, NIGHT),
    box(LEFT, 138, WIDTH, 500),
    22,
  );
  const titleEnd = 138 + title.height;
  const size = Math.min(900, ground - 40 - titleEnd - 30);
  const free = ground - 70 - titleEnd - 30 - size;
  const disc = box(540 - size / 2, titleEnd + 50 + free / 2, size, size);
  const inner = box(disc.x + 34, disc.y + 34, size - 68, size - 68);
  const middle = disc.y + size / 2;
  const half = (WIDTH - 60) / 2;
  const resultFont = face('CV-Anton', 31, '#F3B73F', { letterSpacing: 2 });
  const listed = fitNames(
    list.map(({ name }) => name.toUpperCase()),
    { ...resultFont, color: PAPER },
    half - 110,
  );
  return [
    shape('rays', 'sunburst', box(-400, middle - 1400, 1880, 2800), { fill: '#F3B73F', zIndex: 1 }),
    shape('disc', 'disc', disc, { fill: RED, stroke: NIGHT, zIndex: 2 }),
    shape('emblem', 'emblem', box(inner.x + size * 0.15, inner.y + size * 0.15, size * 0.63, size * 0.63), {
      stroke: PAPER,
      strokeWidth: 30,
      zIndex: 3,
    }),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      rect: inner,
      zIndex: 4,
      borderRadius: inner.width / 2,
      filter: 'grayscale(1) contrast(1.35) sepia(0.35)',
      label: phrase('Photo'),
    },
    ...title.layers,
    shape('ground', 'rect', box(0, ground, 1080, 1920 - ground), { fill: NIGHT, zIndex: 6 }),
    shape('ribbon', 'ribbon', box(110, ground - 66, 860, 124), { fill: RED, stroke: '#A82A19', zIndex: 7 }),
    dataLine({
      id: 'when',
      fields: ['weekday', 'date', 'startTime'],
      font: face('CV-Anton', 50, PAPER, { letterSpacing: 3 }),
      rect: box(232, ground - 66, 616, 97),
      separator: ' · ',
      transform: 'uppercase',
    }),
    ...figures.flatMap(({ label, value, unit }, index) => {
      const width = WIDTH / figures.length;
      const x = LEFT + index * width;
      return [
        words(
          `figure-${index}`,
          unit ? `${value} ${unit}` : value,
          face('CV-Anton', 88, '#F3B73F'),
          box(x + 10, figuresTop + 6, width - 20, 66),
          { ...CAPITALS, ...ON_ONE_LINE, textAlign: 'center' },
        ),
        words(
          `figure-label-${index}`,
          label,
          face('CV-Staatliches', 30, PAPER, { letterSpacing: 4 }),
          box(x, figuresTop + 86, width, 22),
          { ...CAPITALS, textAlign: 'center' },
        ),
      ];
    }),
    ...list.flatMap(({ result }, index) => {
      const x = LEFT + (index < rows ? 0 : half + 60);
      const y = listTop + (index % rows) * ROW;
      const name = listed.names[index] ?? '';
      return [
        words(`list-${index}`, name, listed.face, box(x, y, half - 110, 28), CAPITALS),
        words(`list-result-${index}`, result, resultFont, box(x + half - 100, y, 100, 28), {
          textAlign: 'right',
        }),
      ];
    }),
  ];
}

export const presetTourPoster: VaviPreset = {
  id: 'tour-poster',
  name: phrase('Tour poster'),
  category: 'print',
  backgroundColor: PAPER,
  thumbnail,
  layers: [
    words(
      'billing',
      phrase('Corvanta presents · live and out of breath'),
      face('CV-Staatliches', 40, RED, { letterSpacing: 4 }),
      box(LEFT, 66, WIDTH, 30),
      { ...CAPITALS, textAlign: 'center', editable: true },
    ),
    dataLine({
      id: 'credit',
      fields: ['location', 'credit'],
      font: face('CV-Staatliches', 26, PAPER, { letterSpacing: 3 }),
      rect: box(LEFT, 1872, WIDTH, 20),
      separator: ' · ',
      transform: 'uppercase',
    }),
  ],
  arrange,
};
