import { memo } from 'react';
import { Path } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

/** A speech bubble: Chat. */
export const ChatIcon = memo(function ChatIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Path
        fill={color}
        d="M6.5 3.5h11A4.5 4.5 0 0 1 22 8v5.5a4.5 4.5 0 0 1-4.5 4.5h-6.3l-4.6 3.5a1 1 0 0 1-1.6-.8v-3A4.5 4.5 0 0 1 2 13.5V8a4.5 4.5 0 0 1 4.5-4.5z"
      />
    </Glyph>
  );
});
