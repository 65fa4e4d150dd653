import { memo } from 'react';
import { Path } from 'react-native-svg';
import { Glyph, type GlyphProps } from './Glyph';

/** Two clasped hands: Coaching. */
export const HandshakeIcon = memo(function HandshakeIcon({ size = 28, color = '#000' }: GlyphProps) {
  return (
    <Glyph size={size}>
      <Path
        fill={color}
        d="M1.6 6.2 4.9 5.1a1 1 0 0 1 1.2.6l2.9 7.8a1 1 0 0 1-.6 1.3L5.1 16a.8.8 0 0 1-1-.5L1.1 7.2a.8.8 0 0 1 .5-1z"
      />
      <Path
        fill={color}
        d="M22.4 6.2 19.1 5.1a1 1 0 0 0-1.2.6L15.9 11l2.6 3.7.4 1.3a.8.8 0 0 0 1-.5l3-8.3a.8.8 0 0 0-.5-1z"
      />
      <Path
        fill={color}
        d="M8 6.8 11 6l-2.3 3.5a1.7 1.7 0 0 0 .5 2.4 2.6 2.6 0 0 0 3.3-.5l1-1.1 4.2 5.1a1.3 1.3 0 0 1-1.9 1.7l-.3-.3a1.3 1.3 0 0 1-1.9 1.6l-.5-.5a1.3 1.3 0 0 1-2 1.3L8.4 16.8l1.7-2.4z"
      />
      <Path fill={color} d="m13 5.9 3.2.5-1.5 4.1-1.2-1.5-2 2a1.1 1.1 0 0 1-1.5-1.5z" />
    </Glyph>
  );
});
