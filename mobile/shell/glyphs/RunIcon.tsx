import { memo } from 'react';
import { Circle, G, Path } from 'react-native-svg';
import { Glyph, type GlyphProps, lineStyle } from './Glyph';

/** A runner: Activity. */
export const RunIcon = memo(function RunIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Circle cx={15.4} cy={4} r={2.2} fill={color} />
      <G {...lineStyle(color)} strokeWidth={2.4}>
        <Path d="M13 8.4 10.6 13.8" />
        <Path d="M10.6 13.8 14.3 16.4 13.4 21.2" />
        <Path d="M10.6 13.8 8.6 17.8 4 18.6" />
        <Path d="M13 8.4 15.7 11.6 19.4 11" />
        <Path d="M13 8.4 8.6 8.6 6.4 11.8" />
      </G>
    </Glyph>
  );
});
