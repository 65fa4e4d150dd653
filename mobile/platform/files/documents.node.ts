import type { DocumentWish, PickedDocument } from './pickedDocument';

let choice: PickedDocument[] = [];

/** For tests: what the person chooses from now on. */
export function chooseDocuments(documents: { name: string; content: string }[]) {
  choice = documents.map(({ name, content }) => ({
    uri: `data:;base64,${Buffer.from(content).toString('base64')}`,
    name,
    type: 'application/octet-stream',
    bytes: Buffer.byteLength(content),
  }));
}

export const pickDocuments = async ({ several = false }: DocumentWish): Promise<PickedDocument[]> =>
  choice.slice(0, several ? choice.length : 1);
