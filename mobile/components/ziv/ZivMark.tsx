import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

const VIEW_BOX = '0 0 24 24';
const COLOURS = { body: '#FFFFFF', band: '#FFBF00', ink: '#151515' };

interface ZivMarkProps {
  size: number;
  bandColor?: string | undefined;
}

/** The assistant's face. */
export const ZivMark = ({ size, bandColor = COLOURS.band }: ZivMarkProps) => (
  <Svg width={size} height={size} viewBox={VIEW_BOX}>
    <Defs>
      <ClipPath id="ziv-body">
        <Rect x={4.3} y={2.7} width={15.4} height={18.8} rx={5.6} />
      </ClipPath>
    </Defs>
    <Rect
      x={4.3}
      y={2.7}
      width={15.4}
      height={18.8}
      rx={5.6}
      fill={COLOURS.body}
      stroke={COLOURS.ink}
      strokeWidth={1.7}
    />
    <G clipPath="url(#ziv-body)">
      <Rect x={4.4} y={7} width={15.2} height={3.6} fill={bandColor} />
    </G>
    <Path d="M4.5 7H19.5M4.5 10.6H19.5" stroke={COLOURS.ink} strokeWidth={1.5} />
    <Circle cx={9.7} cy={14.5} r={1.2} fill={COLOURS.ink} />
    <Circle cx={14.3} cy={14.5} r={1.2} fill={COLOURS.ink} />
    <Path
      d="M9.8 17.15C10.95 18.1 13.05 18.1 14.2 17.15"
      fill="none"
      stroke={COLOURS.ink}
      strokeWidth={1.55}
      strokeLinecap="round"
    />
  </Svg>
);
