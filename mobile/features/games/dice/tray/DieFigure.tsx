import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { G, Path, Text } from 'react-native-svg';
import { CorvantaMark } from '#/components/brand/CorvantaLogo';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { placeGroup } from '#/platform/svg/placeGroup';
import type { DieLook } from './diceScene';
import type { DrawnDie } from './drawDice';
import { DIE_FONT } from './faceLines';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedGroup = Animated.createAnimatedComponent(G);

const SEEN_SIDES = [0, 1, 2];
const FONT = toFontFamily(DIE_FONT.family);

interface DieFigureProps {
  look: DieLook;
  drawn: SharedValue<DrawnDie>;
  /** The width of the line that rounds its edges. */
  edge: number;
}

/** One die. Only shapes and places change while it rolls. */
export function DieFigure({ look, drawn, edge }: DieFigureProps) {
  const edges = useAnimatedProps(() => ({ d: drawn.get().edges }));
  const panels = useAnimatedProps(() => ({ d: drawn.get().panels }));
  return (
    <>
      <AnimatedPath
        animatedProps={edges}
        fill={look.outline}
        stroke={look.outline}
        strokeWidth={edge}
        strokeLinejoin="round"
      />
      <AnimatedPath animatedProps={panels} fill={look.body} />
      {SEEN_SIDES.map((side) => (
        <Shade key={side} side={side} drawn={drawn} />
      ))}
      {look.faces.map((_, face) => (
        <Side key={face} face={face} look={look} drawn={drawn} />
      ))}
    </>
  );
}

function Shade({ side, drawn }: { side: number; drawn: SharedValue<DrawnDie> }) {
  const props = useAnimatedProps(() => ({
    d: drawn.get().shades[side]?.d ?? '',
    opacity: drawn.get().shades[side]?.opacity ?? 0,
  }));
  return <AnimatedPath animatedProps={props} fill="#000000" />;
}

interface SideProps {
  face: number;
  look: DieLook;
  drawn: SharedValue<DrawnDie>;
}

function Side({ face, look: { faces, ink, mark }, drawn }: SideProps) {
  const place = useAnimatedProps(() => placeGroup(drawn.get().faces[face] ?? []));
  return (
    <AnimatedGroup animatedProps={place}>
      {faces[face]?.map(({ text, x, y, scale }) => (
        <Text
          key={text}
          x={x}
          y={y}
          fontSize={DIE_FONT.size * scale}
          fontFamily={FONT}
          fontWeight="700"
          fill={ink}
        >
          {text}
        </Text>
      ))}
      {mark?.face === face && (
        <G x={mark.x} y={mark.y} scale={mark.scale}>
          <CorvantaMark ink={ink} />
        </G>
      )}
    </AnimatedGroup>
  );
}
