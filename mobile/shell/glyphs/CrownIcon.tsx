import { memo } from 'react';
import { Path, Rect } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

/** A crown: Goals. */
export const CrownIcon = memo(function CrownIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Path
        fill={color}
        d="M3.9 16.2 2.2 7.3c-.2-1 .9-1.7 1.7-1.1l3.8 2.9 3.4-5.3c.4-.7 1.4-.7 1.8 0l3.4 5.3 3.8-2.9c.8-.6 1.9.1 1.7 1.1l-1.7 8.9z"
      />
      <Rect fill={color} x={3.9} y={17.7} width={16.2} height={3} rx={1.5} />
    </Glyph>
  );
});
