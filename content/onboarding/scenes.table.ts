import { INK, limb, line, type Pose, ziv } from '../ziv/figure.ts';

/** Ziv has a golden band, Pinky a pink one and a bow. */
const BANDS = { ziv: '#FFBF00', pinky: '#F472B6' } as const;
export type Mascot = keyof typeof BANDS;

const STEEL = '#94A3B8';
const blush = '#FECDD3';
const wood = '#B45309';

const box = (x: number, y: number, width: number, height: number, fill: string, radius = 4) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" stroke="${INK}" stroke-width="4"/>`;
const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" stroke="${INK}" stroke-width="4"/>`;
const shape = (d: string, fill: string) =>
  `<path d="${d}" fill="${fill}" stroke="${INK}" stroke-width="4" stroke-linejoin="round"/>`;
const flat = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const dumbbell = (x: number, y: number) =>
  box(x - 14, y - 3, 28, 6, STEEL, 2) + box(x - 17, y - 9, 8, 18, INK, 3) + box(x + 9, y - 9, 8, 18, INK, 3);
const barbell = (y: number, [plate, end]: readonly [string, string]) =>
  line(`M2 ${y}H118`, STEEL, 5) +
  [6, 100].map((x) => box(x, y - 19, 9, 38, plate, 3)).join('') +
  [18, 92].map((x) => box(x, y - 13, 8, 26, end, 3)).join('');
const legs = limb('M47 94v16M73 94v16');

const figure = (mascot: Mascot, face: Pose['face'], more: Partial<Pose> = {}) => {
  const pose = { face, at: [28, 20] as const, cheeks: blush, ...more };
  const [x, y] = pose.at;
  const bow =
    mascot === 'pinky'
      ? `<g transform="translate(${x} ${y}) rotate(${pose.turn ?? 0} 32 39)">${shape('M46 4L34-5V12ZM46 4L58-5V12Z', BANDS.pinky)}${disc(46, 4, 4, '#FBCFE8')}</g>`
      : '';
  return ziv({ ...pose, band: BANDS[mascot] }) + bow;
};

/** A scene stands on a round ground of its own colour, so that it reads on light and dark pages. */
const on = (colour: string, scene: string) =>
  `<circle cx="60" cy="62" r="54" fill="${colour}"/><ellipse cx="60" cy="110" rx="34" ry="5" fill="${INK}" opacity="0.14"/>${scene}`;

type Scene = (mascot: Mascot) => string;

export const SQUARE_SCENES: Readonly<Record<string, Scene>> = {
  'goal-build-muscle': (m) =>
    on(
      '#FDE68A',
      legs +
        limb('M32 74Q8 78 14 52Q22 46 27 56M88 74Q112 78 106 52Q98 46 93 56') +
        figure(m, 'winking') +
        dumbbell(15, 42) +
        dumbbell(105, 42),
    ),
  'goal-gain-strength': (m) =>
    on(
      '#FCA5A5',
      legs +
        limb('M32 68Q14 50 24 24M88 68Q106 50 96 24') +
        figure(m, 'brave', { at: [28, 30] }) +
        barbell(20, ['#EF4444', INK]),
    ),
  'goal-lose-fat': (m) =>
    on(
      '#FDBA74',
      line('M4 52H18M2 66H14M6 80H18', '#FFFFFF', 4.5) +
        limb('M50 92Q38 102 26 98M74 92Q88 98 84 112') +
        limb('M36 70Q20 76 24 90M88 66Q108 62 106 46') +
        figure(m, 'glad', { at: [31, 18], turn: 9 }) +
        shape('M104 104Q94 92 104 80Q106 88 110 86Q112 80 108 72Q122 82 118 98Q114 108 104 104Z', '#F97316') +
        flat('M107 101Q102 94 108 89Q110 95 113 93Q114 101 107 101Z', '#FDE047'),
    ),
  'goal-gain-weight': (m) =>
    on(
      '#A7F3D0',
      legs +
        limb('M88 64Q108 62 102 46') +
        figure(m, 'glad', { at: [28, 8] }) +
        line('M102 48V26', STEEL, 5) +
        disc(102, 22, 6, '#E2E8F0') +
        flat('M26 86Q34 76 46 81Q58 73 70 81Q78 78 82 86Z', '#F59E0B') +
        disc(42, 83, 5, '#FEF3C7') +
        disc(64, 82, 6, '#EF4444') +
        shape('M18 84H90Q88 108 64 108H44Q20 108 18 84Z', '#38BDF8') +
        limb('M32 66Q14 76 24 94'),
    ),
  'goal-improve-endurance': (m) =>
    on(
      '#93C5FD',
      limb('M48 92Q34 100 24 92M76 90Q90 96 86 110') +
        limb('M34 72Q18 72 16 86M90 66Q108 64 110 48') +
        figure(m, 'awake', { at: [31, 18], turn: 7 }) +
        disc(24, 30, 16, '#FFFFFF') +
        box(20, 6, 8, 7, STEEL, 2) +
        line('M24 21V30L31 34', '#EF4444', 3.5),
    ),
  'goal-maintain-health': (m) =>
    on(
      '#FBCFE8',
      limb('M44 98Q22 98 24 108H60M76 98Q98 98 96 108H62') +
        figure(m, 'calm', { at: [28, 12] }) +
        limb('M32 68Q26 86 48 92M88 68Q94 86 72 92') +
        shape('M60 104C42 92 44 79 54 79Q59 80 60 85Q61 80 66 79C76 79 78 92 60 104Z', '#EF4444') +
        line('M12 60q5-8 10 0M98 60q5-8 10 0', '#FFFFFF', 4),
    ),
  'goal-just-exploring': (m) =>
    on(
      '#DDD6FE',
      legs +
        figure(m, 'wondering') +
        shape('M14 70L36 76L58 70L80 76V104L58 98L36 104L14 98Z', '#FEF3C7') +
        line('M36 78V102M58 72V96', '#D6D3D1', 3) +
        line('M22 90q8-10 16-2t16-6 14-4', '#EF4444', 3.5) +
        limb('M32 76Q12 78 16 88M88 76Q100 82 82 90'),
    ),
  'level-beginner': (m) =>
    on(
      '#BBF7D0',
      legs +
        limb('M32 76Q18 82 24 94M88 76Q106 70 102 54') +
        figure(m, 'amazed') +
        dumbbell(102, 48) +
        line('M16 108V92', '#16A34A', 5) +
        shape('M16 94Q2 92 4 80Q18 80 16 94ZM16 90Q30 88 28 76Q14 76 16 90Z', '#4ADE80'),
    ),
  'level-intermediate': (m) =>
    on(
      '#BAE6FD',
      legs +
        figure(m, 'glad', { at: [28, 6] }) +
        limb('M32 62Q22 84 48 84M88 62Q98 84 72 84') +
        line('M48 90Q48 78 60 78T72 90', INK, 9) +
        line('M48 90Q48 78 60 78T72 90', STEEL, 3.5) +
        disc(60, 99, 15, '#0EA5E9') +
        line('M53 95q2-5 7-5', '#FFFFFF', 3),
    ),
  'level-advanced': (m) =>
    on(
      '#FDE68A',
      limb('M46 94Q36 100 34 110M74 94Q84 100 86 110') +
        limb('M32 66Q12 50 22 26M88 66Q108 50 98 26') +
        figure(m, 'brave', { at: [28, 30] }) +
        barbell(22, ['#1D4ED8', '#EF4444']),
    ),
};

const room = (wall: string, floor: string, things: string) =>
  `<rect width="240" height="120" fill="${wall}"/><rect y="94" width="240" height="26" fill="${floor}"/>${things}`;
const at = (x: number, y: number, scene: string, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${scene}</g>`;

/** Where people train: a room fills the whole picture. */
export const WIDE_SCENES: Readonly<Record<string, Scene>> = {
  'location-home': (m) =>
    room(
      '#FEF3C7',
      '#E7C9A0',
      box(26, 16, 44, 38, '#BAE6FD', 3) +
        line('M48 16V54M26 35H70', INK, 3) +
        box(180, 62, 44, 34, '#F87171', 9) +
        box(172, 76, 58, 22, '#FCA5A5', 8) +
        line('M202 56V24', wood, 4) +
        shape('M190 32L196 14H210L216 32Z', '#FDE047') +
        shape('M78 106H162L172 116H68Z', '#A78BFA') +
        shape('M32 98L28 82H50L46 98Z', '#FB923C') +
        line('M39 82V64M39 75Q28 71 28 60M39 73Q50 69 50 58', '#16A34A', 5) +
        at(
          71,
          20,
          legs +
            limb('M32 76Q14 76 18 58M88 76Q106 76 102 58') +
            figure(m, 'glad') +
            dumbbell(17, 52) +
            dumbbell(103, 52),
          0.8,
        ),
    ),
  'location-gym': (m) =>
    room(
      '#C7D2FE',
      '#64748B',
      box(14, 20, 56, 40, '#E0F2FE', 3) +
        line('M26 50L46 28M40 53L60 31', '#FFFFFF', 5) +
        line('M180 106V18M222 106V18M180 18H222', INK, 7) +
        line('M180 106V18M222 106V18M180 18H222', '#F59E0B', 3) +
        box(170, 42, 7, 26, '#EF4444', 3) +
        box(225, 42, 7, 26, '#EF4444', 3) +
        line('M168 55H234', STEEL, 4) +
        line('M14 79H70M14 97H70', INK, 5) +
        [24, 42, 60].map((x) => at(x, 73, dumbbell(0, 0), 0.42) + at(x, 91, dumbbell(0, 0), 0.42)).join('') +
        at(
          74,
          20,
          legs +
            limb('M32 68Q14 50 24 26M88 68Q106 50 96 26') +
            figure(m, 'brave', { at: [28, 30] }) +
            barbell(20, ['#1D4ED8', INK]),
          0.78,
        ),
    ),
};
