import { useExternalStore } from '#/lib/stores/useExternalStore';
import { sessionOperations } from './sessionOperations';
import { sessionState } from './sessionState';

/** The signed-in session as screens see it, and what a person can do with it. */
export function useAuth() {
  const state = useExternalStore(sessionState);
  return {
    ...state,
    ...sessionOperations,
    isAuthenticated: state.authData !== undefined,
    measurementSystem: state.authData?.userInfo.measurementSystem ?? 'metric',
  };
}
