import type { ReactNode } from 'react';
import Svg from 'react-native-svg';

export interface GlyphProps {
  size?: number;
  color?: string;
}

interface GlyphFrameProps {
  size: number;
  viewBox?: string;
  children: ReactNode;
}

/**
 * The square that a workspace's glyph is drawn in. Screen readers skip it, because the text beside it says the same.
 */
export const Glyph = ({ size, viewBox = '0 0 24 24', children }: GlyphFrameProps) => (
  <Svg width={size} height={size} viewBox={viewBox} aria-hidden>
    {children}
  </Svg>
);

/** Spread on a group of lines. */
export const lineStyle = (color: string) =>
  ({ stroke: color, strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none' }) as const;
