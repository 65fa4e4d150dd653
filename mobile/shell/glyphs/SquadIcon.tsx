import { type ComponentProps, memo } from 'react';
import Svg, { Path } from 'react-native-svg';

type SquadIconProps = ComponentProps<typeof Svg> & {
  size?: number;
  color?: string;
};

const VIEW_BOX = '0 0 24 24';
const OUTLINES = [
  'M12 4.2a3.6 3.6 0 1 1 0 7.2 3.6 3.6 0 0 1 0-7.2z',
  'M12 13c3.9 0 6.5 2.4 6.5 5.4 0 1-.8 1.8-1.8 1.8H7.3c-1 0-1.8-.8-1.8-1.8C5.5 15.4 8.1 13 12 13z',
  'M5 6.8a2.6 2.6 0 1 1 0 5.2 2.6 2.6 0 0 1 0-5.2z',
  'M19 6.8a2.6 2.6 0 1 1 0 5.2 2.6 2.6 0 0 1 0-5.2z',
  'M4.8 13.3c.7 0 1.3.1 1.9.3A6.5 6.5 0 0 0 4 18.1H1.9c-.8 0-1.4-.6-1.4-1.4 0-2 1.8-3.4 4.3-3.4z',
  'M19.2 13.3c-.7 0-1.3.1-1.9.3a6.5 6.5 0 0 1 2.7 4.5h2.1c.8 0 1.4-.6 1.4-1.4 0-2-1.8-3.4-4.3-3.4z',
];

/** Three people: the Squads tab. */
export const SquadIcon = memo(function SquadIcon({ size = 24, color = '#000', ...props }: SquadIconProps) {
  return (
    <Svg aria-hidden {...props} width={size} height={size} viewBox={VIEW_BOX}>
      {OUTLINES.map((outline) => (
        <Path key={outline} d={outline} fill={color} />
      ))}
    </Svg>
  );
});
