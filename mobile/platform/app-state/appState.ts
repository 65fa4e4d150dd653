import { AppState } from 'react-native';

/** "active" while the person sees the app; the browser tells "active" and "background" by whether its tab shows. */
export type AppPhase = 'active' | 'background' | 'inactive';

export const getAppPhase = (): AppPhase => toPhase(AppState.currentState);

/** Returns the function that stops listening. */
export function onAppPhaseChange(listener: (phase: AppPhase) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(toPhase(state)));
  return () => subscription.remove();
}

/** Before its first report the phone tells nothing, which happens while the app is being opened. */
const toPhase = (state: unknown): AppPhase =>
  state === 'background' || state === 'inactive' ? state : 'active';
