import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getUserId, sessionState } from '#/lib/session/sessionState';
import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { WORKSPACE_KEYS, type WorkspaceKey } from '../workspaces/workspaceKey';
import { buildEnabledWorkspacesPatchList, isToggleable } from './enabledWorkspacesSeed';
import { type PersonsChoice, NO_CHOICE, readChoices } from './personsChoice';

const STORAGE_KEY = 'workspace-visibility-v1';

/** Stored by user id, so that the next person on this device doesn't get these choices. */
const choices = createExternalStore<Record<string, PersonsChoice>>({ initialValue: {} });
let hydration: Promise<void> | undefined;

/** Await this before the first screen. Rejects while the device's storage can't be read, and may be called again. */
export function ensureWorkspaceVisibilityHydrated(): Promise<void> {
  hydration ??= hydrate().catch((error: unknown) => {
    hydration = undefined;
    throw error;
  });
  return hydration;
}

async function hydrate() {
  choices.set(readChoices(await keyValueStore.get(STORAGE_KEY)));
}

const currentUserId = () => getUserId() ?? '';

export const getChoice = (userId: string) => choices.getSnapshot()[userId] ?? NO_CHOICE;

export function changeChoice(userId: string, changes: Partial<PersonsChoice>) {
  choices.update((all) => ({ ...all, [userId]: { ...getChoice(userId), ...changes } }));
  keyValueStore
    .set(STORAGE_KEY, JSON.stringify(choices.getSnapshot()))
    .catch((error: unknown) => console.warn('[Workspaces] The choice lasts until the app closes.', error));
}

/** Guests choose under no id. What they chose becomes the choice of whoever signs up, or of nobody. */
const GUEST = '';

/** A guest begins with what a new account has, and takes away what they don't want. */
export async function beginGuestWorkspaces() {
  await ensureWorkspaceVisibilityHydrated();
  if (Object.keys(getChoice(GUEST).visibility).length > 0) return;
  changeChoice(GUEST, { visibility: { nutrition: true, goals: true, activity: true } });
}

export function passGuestWorkspaces(userId: string) {
  const chosen = getChoice(GUEST);
  if (Object.keys(chosen.visibility).length === 0) return;
  forgetGuestWorkspaces();
  changeChoice(userId, chosen);
  sendEnabledWorkspaces([]);
}

export const forgetGuestWorkspaces = () => changeChoice(GUEST, NO_CHOICE);

/** The list of enabled workspaces is sent as a whole, with the keys that only other clients know. */
export function sendEnabledWorkspaces(unknownServerKeys: readonly string[]) {
  const { visibility } = getChoice(currentUserId());
  const enabledWorkspaces = buildEnabledWorkspacesPatchList(visibility, unknownServerKeys);
  void changeUserSettings({ enabledWorkspaces });
}

/** Shows or hides a workspace at once; the server follows. */
export function setWorkspaceLocallyVisible(key: WorkspaceKey, isVisible: boolean) {
  const userId = currentUserId();
  const { visibility } = getChoice(userId);
  if (!isToggleable(key) || visibility[key] === isVisible) return;
  changeChoice(userId, { visibility: { ...visibility, [key]: isVisible } });
  sendEnabledWorkspaces(getUserSetting('enabledWorkspaces')?.filter((known) => !isToggleable(known)) ?? []);
}

/** Call this whenever the person switches a workspace themselves. */
export function markWorkspaceExplicitlySet(userId: string | undefined, key: WorkspaceKey) {
  if (!userId) return;
  const { explicitlySet } = getChoice(userId);
  if (!explicitlySet.includes(key)) changeChoice(userId, { explicitlySet: [...explicitlySet, key] });
}

/** Returns the same array while its content is the same, because the pager places itself anew for each new array. */
const shownWorkspaces = createExternalStore<readonly WorkspaceKey[]>({
  initialValue: ['workout'],
  equals: (a, b) => a.join() === b.join(),
});

function recompute() {
  const { visibility } = getChoice(currentUserId());
  shownWorkspaces.set(
    WORKSPACE_KEYS.filter((key) => key === 'workout' || (isToggleable(key) && visibility[key])),
  );
}
choices.subscribe(recompute);
sessionState.subscribe(recompute);

/** The workspaces of the pager, in its order. Training is always among them. */
export const useSuperNavWorkspaceKeys = () => useExternalStore(shownWorkspaces);
export const getSuperNavWorkspaceKeys = shownWorkspaces.getSnapshot;
export const useIsWorkspaceEnabled = (key: WorkspaceKey) => useSuperNavWorkspaceKeys().includes(key);
