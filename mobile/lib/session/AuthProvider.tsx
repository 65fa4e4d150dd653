import { type ReactNode, useEffect } from 'react';
import { startSession } from './startSession';

/** Provides the session to the app's screens, which read it with `useAuth`, and restores it at the start. */
export function AuthProvider({ children }: { children: ReactNode }) {
  useEffect(() => void startSession(), []);
  return children;
}
