import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import { textWidth, wrap } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, CARD, face, heightOf, shape, words } from './lookKit';
import { newsStory } from './newsStory';
import thumbnail from './pictures/broadsheet.webp';

const PAPER = '#F1EADB';
const INK = '#1C1915';
const LEFT = 56;
const WIDTH = 968;
const BODY_LINE = 39;
const BODY = face('CV-LibreCaslonText', 28, INK, { lineHeight: BODY_LINE });
const QUIET = face('CV-LibreCaslonText', 22, '#5B5344');
const SMALL = face('CV-LibreCaslonText', 22, INK, { letterSpacing: 1 });
const HEADLINE = face('CV-PlayfairDisplay', 148, INK, { lineHeight: 142, letterSpacing: -2 });
const COLUMN = 300;
const GAP = 34;
const BOTTOM = 1872;
const MOST_LINES = 12;
const ROW = 92;
const BOX_HEAD = 52;

const rule = (id: string, y: number, height = 2, x = LEFT, width = WIDTH) =>
  shape(id, 'rect', box(x, y, width, height), { fill: INK });

function arrange(card: CardContext): VaviLayer[] {
  const title = cardText('workoutTitle', card);
  const room = { width: WIDTH, maxLines: 3, height: 330 };
  const top = 330;
  const headline = heightOf(title, HEADLINE, room);
  const figures = cardFigures(card).slice(0, 4);
  const columns = figures.length > 0 ? 2 : 3;
  const lines = wrap(newsStory(card).join(' '), COLUMN, (line) => textWidth(line, BODY));
  const perColumn = Math.min(MOST_LINES, Math.ceil(lines.length / columns));
  const numbersHeight = figures.length > 0 ? BOX_HEAD + figures.length * ROW + 8 : 0;
  // What the story leaves free is the photo's.
  const storyTop = BOTTOM - Math.max(perColumn * BODY_LINE, numbersHeight);
  const photoTop = top + headline + 56;
  const photo = box(LEFT, photoTop, WIDTH, storyTop - 92 - photoTop);
  const column = (index: number) => LEFT + index * (COLUMN + GAP);
  return [
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: HEADLINE,
      rect: box(LEFT, top, WIDTH, headline),
      maxLines: room.maxLines,
    }),
    shape('engraving', 'engraving', photo, { fill: '#DDD3BE', stroke: INK }),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      rect: photo,
      zIndex: 12,
      filter: 'grayscale(1) contrast(1.18) brightness(1.04)',
      label: phrase('Photo'),
    },
    ...Array.from({ length: columns }, (_, index) =>
      words(
        `story-${index}`,
        lines.slice(index * perColumn, (index + 1) * perColumn).join('\n'),
        BODY,
        box(column(index), storyTop, COLUMN + 12, BOTTOM - storyTop),
        { maxLines: perColumn, verticalAlign: 'top' },
      ),
    ),
    words('caption', phrase('It happened exactly like this.'), QUIET, box(LEFT, storyTop - 74, 560, 18), {
      editable: true,
    }),
    dataLine({
      id: 'credit',
      fields: ['credit'],
      font: QUIET,
      rect: box(LEFT + 568, storyTop - 74, 400, 18),
      align: 'right',
    }),
    rule('rule-4', storyTop - 32),
    ...(figures.length > 0 ? numbers(figures, column(2), storyTop) : []),
  ];
}

/** The box that every front page has. */
function numbers(figures: ReturnType<typeof cardFigures>, x: number, top: number): VaviLayer[] {
  return [
    shape('numbers', 'rect', box(x, top, COLUMN, BOX_HEAD + figures.length * ROW + 8), {
      stroke: INK,
      strokeWidth: 3,
    }),
    shape('numbers-head', 'rect', box(x, top, COLUMN, BOX_HEAD), { fill: INK }),
    words(
      'numbers-title',
      phrase('In numbers'),
      face('CV-LibreCaslonText', 23, PAPER, { letterSpacing: 3 }),
      box(x + 12, top, COLUMN - 24, BOX_HEAD),
      { ...CAPITALS, textAlign: 'center' },
    ),
    ...figures.flatMap(({ label, value, unit }, index) => {
      const y = top + BOX_HEAD + 20 + index * ROW;
      return [
        words(
          `number-${index}`,
          unit ? `${value} ${unit}` : value,
          face('CV-PlayfairDisplay', 46, INK),
          box(x + 20, y, COLUMN - 40, 34),
        ),
        words(
          `number-label-${index}`,
          label,
          face('CV-LibreCaslonText', 20, INK),
          box(x + 20, y + 46, COLUMN - 40, 16),
        ),
      ];
    }),
  ];
}

export const presetBroadsheet: VaviPreset = {
  id: 'broadsheet',
  name: phrase('Broadsheet'),
  category: 'print',
  backgroundColor: PAPER,
  thumbnail,
  layers: [
    shape('paper', 'newsprint', CARD, { zIndex: 0, fill: PAPER }),
    words('edition', phrase('Late edition'), SMALL, box(LEFT, 38, 300, 18), { editable: true }),
    words('price', phrase('Paid for in sweat'), SMALL, box(LEFT + WIDTH - 400, 38, 400, 18), {
      editable: true,
      textAlign: 'right',
    }),
    words(
      'masthead',
      phrase('The Corvanta Times'),
      face('CV-UnifrakturCook', 130, INK),
      box(LEFT + 10, 108, WIDTH - 20, 90),
      { editable: true, textAlign: 'center' },
    ),
    rule('rule-1', 222, 6),
    rule('rule-2', 233),
    dataLine({
      id: 'dateline',
      fields: ['weekday', 'date', 'location', 'activityType'],
      font: face('CV-LibreCaslonText', 24, INK, { letterSpacing: 3 }),
      rect: box(LEFT, 246, WIDTH, 34),
      separator: '  ·  ',
      transform: 'uppercase',
    }),
    rule('rule-3', 290),
  ],
  arrange,
};
