import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentWish, PickedDocument } from './pickedDocument';

/** Lets the person choose documents and copies them for the app. Returns none when they cancel. */
export async function pickDocuments({ types, several = false }: DocumentWish): Promise<PickedDocument[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple: several });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    type: mimeType ?? 'application/octet-stream',
    bytes: size ?? null,
  }));
}
