import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Gym, RunGymContext } from '#/features/gyms/world/GymWorld';
import { type GymSectionKey, sectionsFor } from '#/features/gyms/world/gymSections';

export type PaneTab = 'classes' | 'floor' | 'members' | 'team';

const LABELS: Readonly<Record<PaneTab, Phrase>> = {
  classes: phrase('Classes'),
  floor: phrase('Floor'),
  members: phrase('Members', 'of a gym'),
  team: phrase('Team'),
};

export const paneTabLabel = (tab: PaneTab): Phrase => LABELS[tab];

/** Where a section is found. The settings have a sheet of their own. */
export function tabOfSection(section: Exclude<GymSectionKey, 'settings'>): PaneTab {
  switch (section) {
    case 'classes':
    case 'wod':
      return 'classes';
    case 'members':
    case 'payments':
      return 'members';
    case 'team':
      return 'team';
    case 'floor':
      return 'floor';
  }
}

/** Whether somebody's role has anything to do in a tab. */
export const isInRole = (tab: PaneTab, context: RunGymContext, gym?: Gym) =>
  sectionsFor(context, gym).some(({ value }) => value !== 'settings' && tabOfSection(value) === tab);
