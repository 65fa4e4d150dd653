import type { PaintPhase } from '@corvanta/shared/src/share-cards/paintOrder';
import { isVaviVideoExportCancelled, type VaviVideoExport, type VaviVideoRequest } from './videoExport';

/** One try to make a card's film. The studio keeps the current one; a new one takes its place. */
export interface RenderOp {
  cancelled: boolean;
  job: VaviVideoExport | null;
}

export const createRenderOp = (): RenderOp => ({ cancelled: false, job: null });

export const isLiveRender = (current: RenderOp | null, op: RenderOp): boolean =>
  current === op && !op.cancelled;

/** Gives it up, whatever it does just now. Whoever does so also shows the card again. */
export function cancelRender(op: RenderOp): void {
  op.cancelled = true;
  op.job?.cancel();
}

export interface VideoRenderSteps {
  isLive: () => boolean;
  /** Resolves once the canvas shows only what lies below or above the clip. */
  settle: (phase: Exclude<PaintPhase, 'full'>) => Promise<void>;
  /** A picture of the canvas, in a file of its own. */
  snapshot: () => Promise<string>;
  /** The canvas shows the whole card again. */
  endCapture: () => void;
  buildRequest: (pictures: { belowUri: string; aboveUri: string }) => VaviVideoRequest;
  startExport: (
    request: VaviVideoRequest,
    onProgress: (share: number) => void,
    options: { disposeOutput: (uri: string) => void },
  ) => VaviVideoExport;
  setProgress: (share: number | null) => void;
  deleteFile: (uri: string | null) => void;
  reportFailure: (failure: unknown) => void;
}

/**
 * Makes a film of a card: two pictures of it, with the clip between them. Null when it was given up or has failed. Whoever
 * gives it up takes care of the canvas, which may show something else by then.
 */
export async function runVideoRender(op: RenderOp, steps: VideoRenderSteps): Promise<string | null> {
  const { isLive, settle, snapshot, endCapture, setProgress, deleteFile, reportFailure } = steps;
  let belowUri: string | null = null;
  let aboveUri: string | null = null;
  setProgress(0);
  try {
    await settle('below');
    if (!isLive()) return null;
    belowUri = await snapshot();
    if (!isLive()) return null;
    await settle('above');
    if (!isLive()) return null;
    aboveUri = await snapshot();
    if (!isLive()) return null;
    endCapture();
    const request = steps.buildRequest({ belowUri, aboveUri });
    const onProgress = (share: number) => {
      if (isLive()) setProgress(share);
    };
    op.job = steps.startExport(request, onProgress, { disposeOutput: deleteFile });
    const { uri } = await op.job.result;
    if (isLive()) return uri;
    deleteFile(uri);
    return null;
  } catch (failure) {
    if (isLive() && !isVaviVideoExportCancelled(failure)) reportFailure(failure);
    return null;
  } finally {
    deleteFile(belowUri);
    deleteFile(aboveUri);
    if (isLive()) {
      endCapture();
      setProgress(null);
    }
  }
}
