import type { ModelWorld } from './modelWorld';

export interface ModelWorldProps {
  /** The contents of .glb files. Each stands in the world as one model. */
  files: readonly Uint8Array<ArrayBuffer>[];
  width: number;
  height: number;
  /** Everything has loaded. */
  onReady: (world: ModelWorld) => void;
  /** Nothing can be drawn: the device has no 3D, or a model can't be read. */
  onFail: () => void;
  /** Comes before each frame, with the seconds since the last. */
  onFrame: (world: ModelWorld, seconds: number) => void;
}
