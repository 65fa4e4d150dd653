import { AppState } from 'react-native';

/** "active" while the person sees the app. In a browser this depends on whether the tab is visible. */
export type AppPhase = 'active' | 'background' | 'inactive';

export const getAppPhase = (): AppPhase => toPhase(AppState.currentState);

/** Returns the function that stops listening. */
export function onAppPhaseChange(listener: (phase: AppPhase) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(toPhase(state)));
  return () => subscription.remove();
}

/** The phone reports nothing before its first change, which happens while the app is being opened. */
const toPhase = (state: unknown): AppPhase =>
  state === 'background' || state === 'inactive' ? state : 'active';
