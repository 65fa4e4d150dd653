import type { VaviSlotTransform } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviRect } from '@corvanta/shared/src/share-cards/VaviPreset';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** What the film is made of. Lengths are in the card's units. */
export interface VaviVideoRequest {
  clipUri: string;
  belowUri: string;
  aboveUri: string;
  canvas: { width: number; height: number };
  slot: VaviRect & { cornerRadius: number; rotation: number; filter: string | undefined };
  transform: VaviSlotTransform;
  durationSeconds: number;
  muted: boolean;
  /** Writes the finished film down. Resolves to its address. */
  keep: (film: Uint8Array<ArrayBuffer>) => Promise<string>;
}

export interface VaviVideoExport {
  result: Promise<{ uri: string }>;
  cancel: () => void;
}

class VideoExportCancelled extends Error {
  override readonly name = 'VideoExportCancelled';
}

/** This device can't encode films. */
export class VideoExportUnsupported extends Error {
  override readonly name = 'VideoExportUnsupported';
}

export const isVaviVideoExportCancelled = (failure: unknown): boolean =>
  failure instanceof VideoExportCancelled;

export interface ExportTask {
  request: VaviVideoRequest;
  onProgress: (share: number) => void;
  onMade: (uri: string) => void;
  onFailed: (failure: unknown) => void;
}

/** The film that `CardFilmMaker` works at. */
export const exportTask = createExternalStore<ExportTask | null>({ initialValue: null });

/** Begins a film. A `CardFilmMaker` has to be drawn somewhere: only pages can encode one. */
export function startVaviVideoExport(
  request: VaviVideoRequest,
  onProgress: (share: number) => void,
  { disposeOutput }: { disposeOutput: (uri: string) => void },
): VaviVideoExport {
  let cancel = () => {};
  const result = new Promise<{ uri: string }>((resolve, reject) => {
    let isOver = false;
    const end = () => {
      isOver = true;
      if (exportTask.getSnapshot() === task) exportTask.set(null);
    };
    const task: ExportTask = {
      request,
      onProgress,
      onMade: (uri) => {
        if (isOver) return disposeOutput(uri);
        end();
        return resolve({ uri });
      },
      onFailed: (failure) => {
        end();
        reject(failure);
      },
    };
    cancel = () => {
      if (!isOver) task.onFailed(new VideoExportCancelled('The film was given up.'));
    };
    exportTask.getSnapshot()?.onFailed(new VideoExportCancelled('Another film has begun.'));
    exportTask.set(task);
  });
  return { result, cancel: () => cancel() };
}
