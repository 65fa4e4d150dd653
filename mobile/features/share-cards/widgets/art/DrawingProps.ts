import type { VaviShapeLayer } from '@corvanta/shared/src/share-cards/VaviPreset';

export interface DrawingProps {
  /** Without a colour of its own a part isn't drawn: it has "none". */
  layer: VaviShapeLayer & { fill: string; stroke: string };
  /** On-screen points for each unit of the card. */
  scale: number;
}
