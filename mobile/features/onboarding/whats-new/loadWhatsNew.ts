import {
  type WhatsNewChannel,
  whatsNewObjectKey,
} from '@corvanta/shared/src/onboarding/whats-new/objectKeys';
import {
  parseWhatsNew,
  type WhatsNewDocument,
} from '@corvanta/shared/src/onboarding/whats-new/parseWhatsNew';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { fetchRemoteMarkdown, type RemoteMarkdownResult } from '#/lib/content/fetchRemoteMarkdown';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export type WhatsNewLoadResult =
  | { kind: 'ready'; release: WhatsNewDocument }
  | { kind: 'missing' | 'unavailable' };

const read = new Map<string, WhatsNewDocument>();
/** The folder of the language that the app speaks. */
const languageFolder = () => (chosenLanguage.getSnapshot() === 'es-MX' ? 'es' : '');
const keyOf = (release: string, channel: WhatsNewChannel) =>
  [languageFolder(), channel, release].filter(Boolean).join(':');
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
  const fetched = await fetchNotes(release, channel);
  if (fetched.kind === 'missing') return { kind: 'missing' };
  if (fetched.kind === 'unavailable') {
    const known = read.get(key) ?? (await readStored(key));
    return known ? keep(known) : { kind: 'unavailable' };
  }
  const { value } = parseWhatsNew(fetched.text);
  const isFit = value?.release === release && (channel === 'preview' || value.status === 'ready');
  if (!value || !isFit) return { kind: 'missing' };
  void keyValueStore.set(storageKey(key), fetched.text).catch(reportUnexpected);
  return keep(value);
}

/** Notes that nobody has translated are read in English. */
async function fetchNotes(release: string, channel: WhatsNewChannel): Promise<RemoteMarkdownResult> {
  const language = languageFolder();
  const own = language && (await fetchRemoteMarkdown(whatsNewObjectKey(release, channel, language)));
  return own && own.kind !== 'missing' ? own : fetchRemoteMarkdown(whatsNewObjectKey(release, channel));
}

async function readStored(key: string): Promise<WhatsNewDocument | null> {
  try {
    return parseWhatsNew((await keyValueStore.get(storageKey(key))) ?? '').value;
  } catch {
    return null;
  }
}
