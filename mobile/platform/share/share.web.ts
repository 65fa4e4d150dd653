import { copyText } from '../clipboard/clipboard';
import type { LocalFile } from '../files/localFile';
import { offerDownload } from '../files/offerDownload';

export type Shared = 'sheet' | 'clipboard';

/** Few browsers on computers have a share sheet: there the text is copied. */
export async function shareText(message: string, title?: string): Promise<Shared> {
  if (typeof navigator.share !== 'function') {
    await copyText(message);
    return 'clipboard';
  }
  await navigator.share({ text: message, ...(title && { title }) }).catch(ignoreDismissal);
  return 'sheet';
}

export type SharedFile = 'sheet' | 'download';

export async function shareFile({ uri, name, type }: LocalFile, title: string): Promise<SharedFile> {
  const files = [new File([await (await fetch(uri)).blob()], name, { type })];
  if (navigator.canShare?.({ files })) {
    try {
      await navigator.share({ files, title }).catch(ignoreDismissal);
      return 'sheet';
    } catch {
      // Browsers refuse the sheet when the person's touch lies too far back, as after a film was made.
    }
  }
  offerDownload({ uri, name, type });
  return 'download';
}

/** Phones report a closed sheet as done, too. */
function ignoreDismissal(failure: unknown) {
  if (!(failure instanceof DOMException) || failure.name !== 'AbortError') throw failure;
}
