import { type ReactNode, useEffect } from 'react';
import { startSession } from './startSession';

/** Stands around the app's screens and restores the session; screens read it with `useAuth`. */
export function AuthProvider({ children }: { children: ReactNode }) {
  useEffect(() => void startSession(), []);
  return children;
}
