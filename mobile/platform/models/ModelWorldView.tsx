import { lazy, Suspense } from 'react';
import type { ModelWorldProps } from './ModelWorldProps';

const DrawnWorld = lazy(async () => ({ default: (await import('./DrawnWorld')).DrawnWorld }));

/** Draws several models that move. What draws them is fetched with the first. */
export const ModelWorldView = (props: ModelWorldProps) => (
  <Suspense fallback={null}>
    <DrawnWorld {...props} />
  </Suspense>
);
