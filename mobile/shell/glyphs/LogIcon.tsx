import { memo } from 'react';
import { Ellipse, G, Path } from 'react-native-svg';
import { Glyph, type GlyphProps, lineStyle } from './Glyph';

/** A wooden log on its side: the bowel log. */
export const LogIcon = memo(function LogIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <G {...lineStyle(color)}>
        <Path strokeWidth={1.8} d="M6 6.5h12.5c1.9 0 3.5 2.5 3.5 5.5s-1.6 5.5-3.5 5.5H6" />
        <Ellipse strokeWidth={1.8} cx={6} cy={12} rx={3.9} ry={5.5} />
        <Ellipse strokeWidth={1.4} cx={6} cy={12} rx={1.4} ry={2.2} />
        <Path strokeWidth={1.3} d="M12.5 10h5M13.5 14h3.5" />
      </G>
    </Glyph>
  );
});
