import { memo } from 'react';
import { Path } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

/** A kettlebell: Gyms. */
export const KettlebellIcon = memo(function KettlebellIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Path
        fill={color}
        fillRule="evenodd"
        d="M9 2h6a3 3 0 0 1 2.9 3.7l-.9 3.7a7.5 7.5 0 0 1 .9 11.3 4 4 0 0 1-2.9 1.3H9a4 4 0 0 1-2.9-1.3A7.5 7.5 0 0 1 7 9.4l-.9-3.7A3 3 0 0 1 9 2zm.2 2.5a.7.7 0 0 0-.7.9l.7 2.8a7.5 7.5 0 0 1 5.6 0l.7-2.8a.7.7 0 0 0-.7-.9z"
      />
    </Glyph>
  );
});
