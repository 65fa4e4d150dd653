import { Share } from 'react-native';

/** What became of a text: the system's sheet took care of it, or it waits to be pasted. */
export type Shared = 'sheet' | 'clipboard';

/** Opens the system's share sheet, and resolves once it is gone. */
export async function shareText(message: string, title?: string): Promise<Shared> {
  await Share.share({ message, ...(title && { title }) });
  return 'sheet';
}
