import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import type { VaviLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, CARD, face, shape, words } from './lookKit';
import thumbnail from './pictures/arcade-cabinet.webp';

const PIXELS = 'CV-PressStart2P';
const SCREEN = box(140, 456, 800, 796);
const GLOW = { color: 'rgba(0,0,0,0.9)', radius: 0, x: 4, y: 4 };

/** The score on the screen, and a coin slot for each of the other numbers. */
function arrange(card: CardContext): VaviLayer[] {
  const [score, ...others] = cardFigures(card).slice(0, 4);
  const slots = others.length;
  const width = Math.min(300, 720 / Math.max(slots, 1) - 20);
  const first = 540 - (slots * width + (slots - 1) * 20) / 2;
  return [
    ...(score
      ? [
          words('score-label', phrase('High score'), face(PIXELS, 28, '#FF4D6D'), box(190, 512, 700, 28), {
            ...CAPITALS,
            shadow: GLOW,
          }),
          words(
            'score',
            `${score.value} ${score.unit}`,
            face(PIXELS, 60, '#FFFFFF'),
            box(190, 556, 700, 60),
            { ...CAPITALS, shadow: GLOW },
          ),
        ]
      : []),
    ...others.flatMap(({ label, value, unit }, index) => {
      const x = first + index * (width + 20);
      return [
        shape(`slot-${index}`, 'coin-slot', box(x, 1634, width, 226)),
        words(
          `slot-value-${index}`,
          unit ? `${value} ${unit}` : value,
          face(PIXELS, 34, '#FFF3D6'),
          box(x + 22, 1672, width - 44, 40),
          { ...CAPITALS, textAlign: 'center' },
        ),
        words(`slot-label-${index}`, label, face(PIXELS, 20, '#FFC9BD'), box(x + 22, 1742, width - 44, 22), {
          ...CAPITALS,
          textAlign: 'center',
        }),
      ];
    }),
    ...(slots === 0
      ? [
          words('closed', phrase('Insert coin'), face(PIXELS, 44, '#FF5A4F'), box(180, 1690, 720, 100), {
            ...CAPITALS,
            textAlign: 'center',
            editable: true,
          }),
        ]
      : []),
  ];
}

export const presetArcadeCabinet: VaviPreset = {
  id: 'arcade-cabinet',
  name: phrase('Arcade cabinet'),
  category: 'play',
  backgroundColor: '#0D0618',
  thumbnail,
  layers: [
    shape('cabinet', 'arcade-cabinet', CARD, { zIndex: 0 }),
    shape('stars', 'starfield', SCREEN, { zIndex: 1 }),
    shape('emblem', 'emblem', box(250, 680, 580, 440), { stroke: '#7DE2FF', strokeWidth: 18, zIndex: 2 }),
    {
      id: 'photo',
      type: 'photo',
      hasArt: true,
      placeholderAlign: 'center',
      rect: SCREEN,
      zIndex: 3,
      borderRadius: 66,
      label: phrase('Photo'),
    },
    shape('glass', 'tube-glass', SCREEN, { zIndex: 4 }),
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: face('CV-Bungee', 128, '#FFF4C9', { lineHeight: 112 }),
      rect: box(126, 118, 828, 184),
      maxLines: 2,
      transform: 'uppercase',
      shadow: { color: '#7A0C2E', radius: 0, x: 7, y: 8 },
    }),
    dataLine({
      id: 'player',
      fields: [{ source: 'static', text: '1UP' }, 'activityType', 'date'],
      font: face(PIXELS, 26, '#FFD23F'),
      rect: box(190, 1154, 700, 28),
      separator: '  ',
      transform: 'uppercase',
      shadow: GLOW,
    }),
    dataLine({
      id: 'credit',
      fields: ['credit'],
      font: face(PIXELS, 20, '#FFFFFF'),
      rect: box(190, 1200, 700, 20),
      shadow: GLOW,
    }),
  ],
  arrange,
};
