import type { ModelWorld } from './modelWorld';

export interface ModelWorldProps {
  /** The contents of .glb files. Each stands in the world as one model. */
  files: readonly Uint8Array<ArrayBuffer>[];
  width: number;
  height: number;
  /** Everything has loaded. A device without 3D never says so. */
  onReady: (world: ModelWorld) => void;
  /** Comes before each frame, with the seconds since the last. */
  onFrame: (world: ModelWorld, seconds: number) => void;
}
