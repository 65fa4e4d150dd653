import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, face, heightOf, ON_ONE_LINE, shape, words } from './lookKit';
import thumbnail from './pictures/boarding-pass.webp';

const PAPER = '#FBF7EE';
const INK = '#14213D';
const RED = '#FF4F2E';
const LABEL = face('Inter-Bold', 22, '#8D8775', { letterSpacing: 3 });
const TITLE = face('Inter-ExtraBold', 72, INK, { lineHeight: 78, letterSpacing: -1 });
/** From the lower edge up to where the ticket is torn. */
const STUB = 300;
const BOTTOM = 1868;
const LEFT = 108;
const WIDTH = 864;
const MOST_FIGURES = 4;

/** Written from the stub upwards: a ticket with less to say is shorter, and shows more of the photo. */
function arrange(card: CardContext): VaviLayer[] {
  const figures = cardFigures(card).slice(0, MOST_FIGURES);
  const end = cardText('endTime', card);
  let y = BOTTOM - STUB - 44;
  const layers: VaviLayer[] = [];
  const up = (height: number) => (y -= height);

  if (figures.length > 0) {
    const column = WIDTH / figures.length;
    up(78);
    layers.push(
      ...figures.flatMap(({ label, value, unit }, index) => {
        const x = LEFT + index * column;
        return [
          words(`figure-label-${index}`, label, LABEL, box(x, y, column - 16, 18), CAPITALS),
          words(
            `figure-${index}`,
            unit ? `${value} ${unit}` : value,
            face('Inter-Bold', 40, INK),
            box(x, y + 40, column - 34, 34),
            ON_ONE_LINE,
          ),
        ];
      }),
    );
    up(56);
  }
  const title = heightOf(cardText('workoutTitle', card), TITLE, { width: WIDTH, maxLines: 2 });
  up(title);
  layers.push(
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: TITLE,
      rect: box(LEFT, y, WIDTH, title),
      maxLines: 2,
      align: 'left',
    }),
  );
  up(42);
  layers.push(words('title-label', phrase('Trip'), LABEL, box(LEFT, y, 400, 18), CAPITALS));
  up(52);
  if (end) {
    up(84);
    layers.push(
      dataLine({
        id: 'start',
        fields: ['startTime'],
        font: face('Inter-ExtraBold', 96, INK, { letterSpacing: -2 }),
        rect: box(LEFT, y, 300, 84),
        align: 'left',
        verticalAlign: 'bottom',
      }),
      shape('flight', 'flight', box(LEFT + 316, y - 34, 232, 112), { stroke: RED }),
      dataLine({
        id: 'end',
        fields: ['endTime'],
        font: face('Inter-ExtraBold', 96, INK, { letterSpacing: -2 }),
        rect: box(LEFT + 564, y, 300, 84),
        align: 'right',
        verticalAlign: 'bottom',
      }),
    );
    up(42);
    layers.push(
      words('start-label', phrase('Departure'), LABEL, box(LEFT, y, 300, 18), CAPITALS),
      words('end-label', phrase('Arrival'), LABEL, box(LEFT + 564, y, 300, 18), {
        ...CAPITALS,
        textAlign: 'right',
      }),
    );
    up(50);
  }
  up(124);
  const window = box(0, 0, 1080, y + 62);
  return [
    shape('sky', 'sky', window, { zIndex: 0 }),
    shape('contrail', 'way', box(190, 120, 700, y - 240), { stroke: PAPER, strokeWidth: 16, zIndex: 1 }),
    { id: 'photo', type: 'photo', hasArt: true, rect: window, zIndex: 2, label: phrase('Photo') },
    shape('ticket-shade', 'ticket', box(56, y + 14, 968, BOTTOM - y), {
      fill: '#000000',
      stroke: '#000000',
      opacity: 0.3,
      measure: STUB,
      zIndex: 5,
    }),
    shape('ticket', 'ticket', box(56, y, 968, BOTTOM - y), { fill: PAPER, stroke: RED, measure: STUB }),
    words(
      'head',
      phrase('Boarding pass'),
      face('Inter-ExtraBold', 40, PAPER, { letterSpacing: 4 }),
      box(LEFT, y, 540, 124),
      { ...CAPITALS, editable: true },
    ),
    dataLine({
      id: 'date',
      fields: ['date'],
      font: face('CV-B612Mono', 40, PAPER),
      rect: box(LEFT + 560, y, 304, 124),
      align: 'right',
      transform: 'uppercase',
    }),
    ...layers,
  ];
}

export const presetBoardingPass: VaviPreset = {
  id: 'boarding-pass',
  name: phrase('Boarding pass'),
  category: 'travel',
  backgroundColor: INK,
  thumbnail,
  layers: [
    shape('barcode', 'barcode', box(LEFT, BOTTOM - STUB + 52, WIDTH, 142), { fill: INK, zIndex: 20 }),
    dataLine({
      id: 'stub',
      fields: [{ source: 'static', text: 'CORVANTA' }, 'activityType', 'weekday', 'credit'],
      font: face('CV-B612Mono', 24, '#5D6478', { letterSpacing: 2 }),
      rect: box(LEFT, BOTTOM - 74, WIDTH, 22),
      separator: ' · ',
      align: 'left',
      transform: 'uppercase',
    }),
  ],
  arrange,
};
