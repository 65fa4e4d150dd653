import type { ReactNode } from 'react';
import Svg from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';

/** A drawing in the card's own units, as large as its layer. */
export const Art = ({ layer: { rect }, scale, children }: DrawingProps & { children: ReactNode }) => (
  <Svg width={rect.width * scale} height={rect.height * scale} viewBox={`0 0 ${rect.width} ${rect.height}`}>
    {children}
  </Svg>
);
