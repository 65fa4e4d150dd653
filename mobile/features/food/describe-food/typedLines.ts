import { getUserId } from '#/lib/session/sessionState';
import { keepDeviceItem, keyForUser, peekDeviceItem } from '#/lib/stores/deviceItems';

const keyOfPerson = () => keyForUser('cv-described-lines', getUserId() ?? '');

/** Keeps the lines that are being typed, for when the app is cut off. Their screen forgets them when it is left. */
export const keepTypedLines = (lines: readonly string[]) =>
  void keepDeviceItem(keyOfPerson(), lines.length > 0 ? JSON.stringify(lines) : null);

export function readTypedLines(): string[] {
  try {
    const stored: unknown = JSON.parse(peekDeviceItem(keyOfPerson()) ?? '[]');
    return Array.isArray(stored) ? stored.filter((line) => typeof line === 'string') : [];
  } catch {
    return [];
  }
}
