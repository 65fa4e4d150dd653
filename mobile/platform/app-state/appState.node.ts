import { createListeners } from '@corvanta/shared/src/utils/createListeners';

export type AppPhase = 'active' | 'background' | 'inactive';

let phase: AppPhase = 'active';
const phases = createListeners<[phase: AppPhase]>();

export const getAppPhase = (): AppPhase => phase;

export const onAppPhaseChange = phases.add;

/** For tests: what the phone does when the person leaves the app or comes back. */
export function enterAppPhase(next: AppPhase) {
  phase = next;
  phases.tell(next);
}
