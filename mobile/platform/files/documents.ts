import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentWish, PickedDocument } from './pickedDocument';

/** Lets the person choose documents, which are copied for the app. None when they think better of it. */
export async function pickDocuments({ types, several = false }: DocumentWish): Promise<PickedDocument[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple: several });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    type: mimeType ?? 'application/octet-stream',
    bytes: size ?? null,
  }));
}
