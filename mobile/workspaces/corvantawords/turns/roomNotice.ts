import { registerSignOutCleanup } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

interface RoomNotice {
  text: string;
  at: number;
  tone?: undefined;
}

const notice = createExternalStore<RoomNotice | null>({ initialValue: null });
registerSignOutCleanup(() => void notice.set(null));

/** What a game's room has to say, wherever it is shown next. The same text counts as news again. */
export const postRoomNotice = (text: string) => void notice.set({ text, at: Date.now() });
export const clearRoomNotice = () => void notice.set(null);
export const useRoomNotice = () => useExternalStore(notice);
