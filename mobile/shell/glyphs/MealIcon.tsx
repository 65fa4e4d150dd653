import { memo } from 'react';
import { Path } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

/** A fork and a knife: Nutrition. */
export const MealIcon = memo(function MealIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Path
        fill={color}
        d="M4 3.2a.9.9 0 0 1 1.8 0v5h1.1v-5a.9.9 0 0 1 1.8 0v5h1.1v-5a.9.9 0 0 1 1.8 0v5.6a4 4 0 0 1-2.6 3.7v8a1.2 1.2 0 0 1-2.4 0v-8A4 4 0 0 1 4 8.8z"
      />
      <Path
        fill={color}
        d="M18.5 2.3c.8-.2 1.5.3 1.5 1.1v17.1a1.2 1.2 0 0 1-2.4 0v-6h-1.9a1.1 1.1 0 0 1-1.1-1.2c.1-4.9 1.2-10 3.9-11z"
      />
    </Glyph>
  );
});
