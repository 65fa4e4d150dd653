import {
  createPathTransform,
  type MuscleDiagramViewData,
  type MuscleWarp,
} from '@corvanta/shared/src/body/muscles/bodyViewData';
import type { PathTransform } from './muscleLayers';

const transforms = new WeakMap<MuscleWarp, PathTransform>();

/** A page may show a body ten times. Its paths are fitted once. */
export function getFittedPaths(view: MuscleDiagramViewData, left: number): PathTransform | undefined {
  const { muscleWarp } = view;
  const known = muscleWarp && transforms.get(muscleWarp);
  if (!muscleWarp || known) return known ?? undefined;
  const bend = createPathTransform(view, left);
  const bent = new Map<string, string | undefined>();
  const transform = (path: string) => {
    if (!bent.has(path)) bent.set(path, bend?.(path));
    return bent.get(path);
  };
  transforms.set(muscleWarp, transform);
  return transform;
}
