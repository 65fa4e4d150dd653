import { memo } from 'react';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

const INK = '#2A1F14';

/** A letter tile, lying a little askew: the word game. It keeps its own colours. */
export const LetterTileIcon = memo(function LetterTileIcon({ size = 28 }: GlyphProps) {
  return (
    <Glyph size={size} viewBox="2 1.8 20.4 20.4">
      <G transform="rotate(-7 12 12)">
        <Ellipse cx={12.4} cy={21.2} rx={8.2} ry={1.5} fill="#000" opacity={0.22} />
        <Rect x={3.4} y={3.6} width={17.2} height={17.2} rx={3.4} fill="#B8894A" />
        <Rect x={3.4} y={2.4} width={17.2} height={17} rx={3.4} fill="#F7E9CC" />
        <Rect x={5} y={3.4} width={14} height={2} rx={1} fill="#FFF" opacity={0.55} />
        <Path
          d="M14.6 8.1A4.1 4.1 0 1 0 14.6 13.9"
          stroke={INK}
          strokeWidth={2.7}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
        <Circle cx={17.4} cy={14.3} r={0.9} stroke={INK} strokeWidth={0.85} fill="none" />
        <Circle cx={17.4} cy={16.4} r={1.1} stroke={INK} strokeWidth={0.85} fill="none" />
      </G>
    </Glyph>
  );
});
