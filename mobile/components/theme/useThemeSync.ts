import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { type Dispatch, type SetStateAction, useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { updateUserInfo } from '#/lib/session/currentUser';
import { onServerUser, onUserChange } from '#/lib/session/userChange';
import { createTurns } from '#/lib/turns/createTurns';
import { takeServerTheme, toServerTheme } from './serverTheme';
import type { ThemePreferences } from './themeTypes';

/** Keeps the theme the same on all of a person's devices. A choice made offline is sent when the server is back. */
export function useThemeSync(preferences: ThemePreferences, set: Dispatch<SetStateAction<ThemePreferences>>) {
  const latest = useLatest(preferences);

  useEffect(() => {
    const send = () => void sendTheme(latest.current, set);
    const stops = [
      subscribeReconnect(send),
      onServerUser((user) => {
        set((current) => takeServerTheme(current, user));
        send();
      }),
      // What the previous person chose is none of the next one's record.
      onUserChange(() => set((current) => ({ ...current, isUnsent: false }))),
    ];
    return () => stops.forEach((stop) => stop());
  }, [latest, set]);

  useEffect(() => void sendTheme(preferences, set), [preferences, set]);
}

/** Of two requests at once the older one could arrive last, and its choice would stay. */
const inTurn = createTurns();

async function sendTheme(preferences: ThemePreferences, set: Dispatch<SetStateAction<ThemePreferences>>) {
  if (!preferences.isUnsent) return;
  const theme = toServerTheme(preferences);
  try {
    await inTurn(() => updateCurrentUserInfo(theme));
    updateUserInfo(theme);
    set((current) => (current === preferences ? { ...current, isUnsent: false } : current));
  } catch {
    // It stays unsent until the next change, connection or word from the server.
  }
}
