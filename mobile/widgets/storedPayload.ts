import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { loadCachedUserInfo } from '#/lib/session/userCache';
import { deviceStore } from '#/platform/storage/deviceStore';
import type { HomeWidget, WidgetPayload } from './HomeWidget';

/** What widgets show while nobody is signed in. */
const NOBODYS = ['signedOut', 'notEnabled'];

/** What was published last, or the widget's first look. */
export async function readStoredPayload({ key, fallback }: HomeWidget): Promise<WidgetPayload> {
  const stored = parseRecord(await deviceStore.get(key).catch(() => null));
  const { status, lastUpdated, theme } = stored;
  const isWhole = typeof status === 'string' && typeof lastUpdated === 'string' && isRecord(theme);
  // An app that was updated may know of more than the older one has stored.
  return isWhole ? { ...fallback, ...stored } : fallback;
}

/**
 * The same as it stands today. What was stored on an earlier day is built anew from the device's records, so that nobody
 * sees yesterday's steps in the morning. Starts no session: whoever signed out stays signed out.
 */
export async function readPayloadOfToday(widget: HomeWidget, now: Date): Promise<WidgetPayload> {
  const stored = await readStoredPayload(widget);
  const isOfToday = toLocalYmd(new Date(stored.lastUpdated)) === toLocalYmd(now);
  if (isOfToday || stored === widget.fallback || NOBODYS.includes(stored.status)) return stored;
  try {
    const user = await loadCachedUserInfo();
    if (user) return await widget.read({ user, theme: stored.theme, now });
  } catch {
    // The phone may be locked.
  }
  return widget.toNextDay(stored, now);
}
