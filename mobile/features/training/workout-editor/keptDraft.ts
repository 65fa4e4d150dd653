import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { toast } from '#/components/toast/toast';
import { maybeCompressPayloadString } from '#/db/payloadCompression';
import { parseJsonSafely } from '#/db/rowFunctions';
import { getT } from '#/lib/localization/chosenLanguage';
import { useAuth } from '#/lib/session/useAuth';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What an editor has written, and what for. */
export interface KeptDraft<Draft> {
  /** The record that is edited. */
  name: string;
  /** When the record was changed last. A draft of an older one would undo what came since. */
  version: string;
  draft: Draft;
}

const PAUSE_MS = 500;
const FORMAT = 1;
const inTurn = createTurns();

const keyOf = (userId: string, kind: string) => `unsavedDraft:${kind}:${userId}`;

/** What was written and not saved when the app was closed the last time. */
export async function readKeptDraft<Draft>(
  userId: string,
  kind: 'program' | 'workout',
  { name, version }: Omit<KeptDraft<Draft>, 'draft'>,
): Promise<Draft | undefined> {
  const text = await keyValueStore.get(keyOf(userId, kind)).catch(() => null);
  const kept = text ? parseJsonSafely<Record<string, unknown>>(text) : null;
  const isSame = kept?.format === FORMAT && kept.name === name && kept.version === version;
  if (!isSame || !isRecord(kept.draft)) return undefined;
  const t = getT();
  toast.info(t('Your unsaved changes are back'));
  return kept.draft as Draft;
}

/**
 * Keeps a draft while it differs from what is saved, so that a closed app loses nothing. Whoever leaves the editor has
 * decided about it. Android may also take down all screens, which nobody has left.
 */
export function useKeptDraft<Draft>(kind: 'program' | 'workout', kept: KeptDraft<Draft> | null) {
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const key = keyOf(userId, kind);
  const isKept = kept !== null;
  const { name = '', version = '', draft } = kept ?? {};
  useEffect(() => {
    if (!isKept) return;
    const timer = setTimeout(() => {
      const text = maybeCompressPayloadString(JSON.stringify({ format: FORMAT, name, version, draft }));
      void inTurn(() => keyValueStore.set(key, text)).catch(reportUnexpected); // the draft itself is still there
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [draft, isKept, key, name, version]);
  const navigation = useNavigation();
  const { key: screen } = useRoute();
  const isDecided = useRef(true);
  useLayoutEffect(() => {
    isDecided.current = true;
    return () => {
      isDecided.current = !navigation.getState()?.routes.some((route) => route.key === screen);
    };
  }, [navigation, screen]);
  useEffect(() => {
    if (!isKept) return;
    return () => {
      if (isDecided.current) void inTurn(() => keyValueStore.remove(key)).catch(reportUnexpected);
    };
  }, [isKept, key]);
}
