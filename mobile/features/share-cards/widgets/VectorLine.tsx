import { textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';
import { VECTOR_FACE, vectorTextPath } from '@corvanta/shared/src/share-cards/letters/vectorLetters';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { drawingOf } from '#/platform/accessibility/drawingOf';

interface VectorLineProps {
  text: string;
  /** The height of its capitals, in the card's units. */
  size: number;
  letterSpacing: number;
  color: string;
  scale: number;
}

/** The beam itself, and the light that it leaves around it. */
const BEAMS = [
  { width: 0.38, opacity: 0.07 },
  { width: 0.28, opacity: 0.1 },
  { width: 0.18, opacity: 0.2 },
  { width: 0.075, opacity: 1 },
];

/** A line of text on a vector screen. */
export function VectorLine({ text, size, letterSpacing, color, scale }: VectorLineProps) {
  const width = textWidth(text, { family: VECTOR_FACE, size, letterSpacing });
  // For the light around the beam, and for accents.
  const room = size * 0.5;
  const path = vectorTextPath(text, size, letterSpacing);
  return (
    <View {...drawingOf(text)} style={{ margin: -room * scale }}>
      <Svg
        width={(width + 2 * room) * scale}
        height={(size + 2 * room) * scale}
        viewBox={`${-room} ${-room} ${width + 2 * room} ${size + 2 * room}`}
      >
        {BEAMS.map((beam) => (
          <Path
            key={beam.width}
            d={path}
            fill="none"
            stroke={color}
            strokeOpacity={beam.opacity}
            strokeWidth={Math.max(beam.width * size, 2.4)}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    </View>
  );
}
