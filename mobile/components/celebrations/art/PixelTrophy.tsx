import Svg, { Rect } from 'react-native-svg';

/** Dark, gold, light and red, as the letters below name them. */
const COLORS: Readonly<Record<string, string>> = { d: '#8A4B12', g: '#F7B524', l: '#FFF0A8', r: '#E0483A' };

const ROWS = [
  '...dddddddddd...',
  '.ddglllggggggdd.',
  'dgdglllggggggdgd',
  'dgdgllgggrgggdgd',
  'dgdgllggrrrggdgd',
  'dggdllggrrrgdggd',
  '.dgdllgggrggdgd.',
  '..ddglggggggdd..',
  '...dglggggggd...',
  '....dglggggd....',
  '.....ddggdd.....',
  '......dggd......',
  '......dggd......',
  '....ddlgggdd....',
  '...dglggggggd...',
  '...dddddddddd...',
];

/** A cup as old games drew it. */
export const PixelTrophy = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 16 16">
    {ROWS.flatMap((row, y) =>
      row.split('').map((letter, x) => {
        const fill = COLORS[letter];
        // A little wider than a pixel, or the background shines through between them.
        return fill && <Rect key={`${x} ${y}`} x={x} y={y} width={1.04} height={1.04} fill={fill} />;
      }),
    )}
  </Svg>
);
