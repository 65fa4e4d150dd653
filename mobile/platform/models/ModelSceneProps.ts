export interface ModelSceneProps {
  /** The content of a .glb file. */
  file: Uint8Array<ArrayBuffer>;
  isTurning: boolean;
  /** The length of its sides. */
  size: number;
  /** It has been drawn for the first time. A device without 3D never says so. */
  onShown: () => void;
}
