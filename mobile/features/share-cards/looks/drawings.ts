import type { VaviShapeLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import type { ComponentType } from 'react';

export interface DrawingProps {
  layer: VaviShapeLayer;
  scale: number;
}

/** What looks draw beside plain shapes, by the name that a layer calls it. */
export const DRAWINGS: Readonly<Record<string, ComponentType<DrawingProps>>> = {};
