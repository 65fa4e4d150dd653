import { shareNativeContent } from '#/utils/shareNativeContent';
import { toast } from './toast';

/** Opens the system's share sheet. Where there is none, the text is copied, and `copied` tells people so. */
export async function shareOrCopy(copied: string, ...content: Parameters<typeof shareNativeContent>) {
  if ((await shareNativeContent(...content)) === 'clipboard') toast.success(copied);
}
