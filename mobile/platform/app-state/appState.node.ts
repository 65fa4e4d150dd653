export type AppPhase = 'active' | 'background' | 'inactive';

let phase: AppPhase = 'active';
const listeners = new Set<(phase: AppPhase) => void>();

export const getAppPhase = (): AppPhase => phase;

export function onAppPhaseChange(listener: (phase: AppPhase) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For tests: what the phone does when the person leaves the app or comes back. */
export function enterAppPhase(next: AppPhase) {
  phase = next;
  for (const listener of listeners) listener(next);
}
