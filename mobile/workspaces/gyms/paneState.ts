import { type ComponentType, createContext, use } from 'react';
import type { RunGymContext } from '#/features/gyms/world/GymWorld';
import type { GymSectionKey } from '#/features/gyms/world/gymSections';
import type { PaneTab } from './paneTabs';

export interface SectionProps {
  tab: PaneTab;
  context: RunGymContext;
  /** Leads to another tab, or to the settings. */
  onOpenSection: (section: GymSectionKey) => void;
}

/** What the tabs of a gym share with the frame around them. */
interface PaneState {
  loading: boolean;
  failed: boolean;
  retry: () => unknown;
  /** Draws a tab of a gym: real gyms and those of the demo have their own. */
  Section: ComponentType<SectionProps>;
  /** Draws what somebody finds who acts for themselves. */
  Personal: ComponentType;
  addGym: () => void;
  lookAround: () => void;
  openContext: (id: string) => void;
  openSettings: () => void;
}

const PaneStateContext = createContext<PaneState | null>(null);

export const PaneStateProvider = PaneStateContext.Provider;

export function usePaneState(): PaneState {
  const state = use(PaneStateContext);
  if (!state) throw new Error('A tab of the gyms needs a <PaneStateProvider> above it.');
  return state;
}
