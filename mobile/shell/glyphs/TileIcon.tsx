import { memo } from 'react';
import { G, Path, Rect } from 'react-native-svg';
import { Glyph, type GlyphProps, lineStyle } from './Glyph';

/** A letter tile in outline, for lists. */
export const TileIcon = memo(function TileIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <G {...lineStyle(color)}>
        <Rect x={3} y={3} width={18} height={18} rx={4} strokeWidth={1.8} />
        <Path strokeWidth={2} d="M14.2 8.6A4 4 0 1 0 14.2 14.4" />
        <Path strokeWidth={1.4} d="M17.5 15.5v2.2" />
      </G>
    </Glyph>
  );
});
