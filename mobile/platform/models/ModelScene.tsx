import { lazy, Suspense } from 'react';
import type { ModelSceneProps } from './ModelSceneProps';

const DrawnModel = lazy(async () => ({ default: (await import('./DrawnModel')).DrawnModel }));

/** Draws a 3D model, which slowly turns. What draws it is fetched with the first one. */
export const ModelScene = (props: ModelSceneProps) => (
  <Suspense fallback={null}>
    <DrawnModel {...props} />
  </Suspense>
);
