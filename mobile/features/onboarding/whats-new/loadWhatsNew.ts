import { type WhatsNewChannel, whatsNewObjectKey } from '@corvanta/shared/src/whats-new/objectKeys';
import { parseWhatsNew, type WhatsNewDocument } from '@corvanta/shared/src/whats-new/parseWhatsNew';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { fetchRemoteMarkdown } from '#/lib/content/fetchRemoteMarkdown';

export type WhatsNewLoadResult =
  | { kind: 'ready'; release: WhatsNewDocument }
  | { kind: 'missing' | 'unavailable' };

const read = new Map<string, WhatsNewDocument>();
const keyOf = (release: string, channel: WhatsNewChannel) => `${channel}:${release}`;
const storageKey = (key: string) => `whats-new-doc-v1:${key}`;

/** The news of a release, if this start of the app has read it already. */
export const peekWhatsNew = (release: string, channel: WhatsNewChannel = 'live') =>
  read.get(keyOf(release, channel)) ?? null;

/** Reads the news of a release. Without a connection there is what was read before. */
export async function loadWhatsNew(
  release: string,
  channel: WhatsNewChannel = 'live',
): Promise<WhatsNewLoadResult> {
  const key = keyOf(release, channel);
  const keep = (document: WhatsNewDocument): WhatsNewLoadResult => {
    read.set(key, document);
    return { kind: 'ready', release: document };
  };
  const fetched = await fetchRemoteMarkdown(whatsNewObjectKey(release, channel));
  if (fetched.kind === 'missing') return { kind: 'missing' };
  if (fetched.kind === 'unavailable') {
    const known = read.get(key) ?? (await readStored(key));
    return known ? keep(known) : { kind: 'unavailable' };
  }
  const { value } = parseWhatsNew(fetched.text);
  const isFit = value?.release === release && (channel === 'preview' || value.status === 'ready');
  if (!value || !isFit) return { kind: 'missing' };
  void keyValueStore.set(storageKey(key), fetched.text).catch(() => {});
  return keep(value);
}

async function readStored(key: string): Promise<WhatsNewDocument | null> {
  try {
    return parseWhatsNew((await keyValueStore.get(storageKey(key))) ?? '').value;
  } catch {
    return null;
  }
}
