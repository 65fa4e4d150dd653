import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { BodySide } from './bodyFrame.ts';

/** One side of somebody's body map as the server keeps it. */
export interface SavedBodyView {
  imageUrl: string;
  /** What was measured on it, as JSON text. */
  dataJson: string;
  hideHead: boolean;
}

export type SavedBodyViews = Partial<Record<BodySide, SavedBodyView | null>>;

/** What the server keeps for its owner. */
export interface SavedBodyMap extends SavedBodyViews {
  /** When the pictures to choose from were made. */
  generatedChoicesAt?: string | null;
  generatedChoicesJson?: string | null;
}

export interface BodyImageGenerationStatus {
  runningViews: BodySide[];
  generatedChoicesAt?: string | null;
}

export interface GeneratedBodyImage {
  image?: MediaAsset | null;
  cutout?: MediaAsset | null;
}

export interface CutOutBody {
  /** Missing when the body could not be told from its ground. */
  imagePngBase64?: string;
}
