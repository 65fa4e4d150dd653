import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import type { LocalFile } from '../files/localFile';

/** What became of a text: the system's sheet took care of it, or it waits to be pasted. */
export type Shared = 'sheet' | 'clipboard';

/** Opens the system's share sheet, and resolves once it is gone. */
export async function shareText(message: string, title?: string): Promise<Shared> {
  await Share.share({ message, ...(title && { title }) });
  return 'sheet';
}

/** What became of a file: the system's sheet took care of it, or it lies among the downloads. */
export type SharedFile = 'sheet' | 'download';

export async function shareFile({ uri, type }: LocalFile, title: string): Promise<SharedFile> {
  await shareAsync(uri, { mimeType: type, dialogTitle: title });
  return 'sheet';
}
