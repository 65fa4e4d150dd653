import { useExternalStore } from '#/lib/stores/useExternalStore';
import { sessionOperations } from './sessionOperations';
import { sessionState } from './sessionState';

/** The signed-in session for screens, with its operations. */
export function useAuth() {
  const state = useExternalStore(sessionState);
  return {
    ...state,
    ...sessionOperations,
    isAuthenticated: state.authData !== undefined,
    measurementSystem: state.authData?.userInfo.measurementSystem ?? 'metric',
  };
}
