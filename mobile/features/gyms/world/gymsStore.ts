import { createContext, use } from 'react';
import type { OrgInvitation } from '@corvanta/shared/src/gyms/LiveOrg';
import type { GymTables, LaunchedGym } from './GymWorld';

/** The gyms around a screen, and the place in which somebody acts there. */
export interface GymsStore extends GymTables {
  /** Trial gyms, by their ids. */
  launched: ReadonlyMap<string, LaunchedGym>;
  activeContextId: string;
  /** A trial gym has just been opened. */
  firstOpen: boolean;
  /** These are real gyms. */
  live: boolean;
  invitations: readonly OrgInvitation[];
  setActiveContextId: (id: string) => void;
  openOrg: (orgId: string) => void;
  openPersonal: () => void;
  launchGym: (launched: LaunchedGym) => void;
  setFirstOpen: (firstOpen: boolean) => void;
}

const nothing = () => {};

/** What there is before anybody has told: no gym at all, and never an invented one. */
export const NO_GYMS: GymTables = {
  gyms: [],
  doors: [],
  classes: [],
  business: [],
  wods: [],
  matEntries: [],
  contexts: [],
};

export const GymsStoreContext = createContext<GymsStore>({
  ...NO_GYMS,
  launched: new Map(),
  activeContextId: '',
  firstOpen: false,
  live: false,
  invitations: [],
  setActiveContextId: nothing,
  openOrg: nothing,
  openPersonal: nothing,
  launchGym: nothing,
  setFirstOpen: nothing,
});

export const useGymsStore = () => use(GymsStoreContext);

/** Where somebody acts now. */
export function useActiveContext() {
  const { contexts, activeContextId } = useGymsStore();
  return contexts.find(({ id }) => id === activeContextId);
}
