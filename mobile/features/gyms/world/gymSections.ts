import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Gym, RunGymContext } from './GymWorld';

export type GymSectionKey = 'floor' | 'classes' | 'wod' | 'members' | 'payments' | 'team' | 'settings';

export interface GymSection {
  value: GymSectionKey;
  label: Phrase;
}

/** What the owner of a demo gym finds there. */
const OWNER_SECTIONS: readonly GymSection[] = [
  { value: 'floor', label: phrase('Floor') },
  { value: 'classes', label: phrase('Classes') },
  { value: 'wod', label: phrase('Workout of the day') },
  { value: 'members', label: phrase('Members', 'of a gym') },
  { value: 'payments', label: phrase('Payments') },
];
const TEAM_SECTION: GymSection = { value: 'team', label: phrase('Team') };
const SETTINGS_SECTION: GymSection = { value: 'settings', label: phrase('Settings') };

/** What somebody may open in a gym that they run or work for. */
export function sectionsFor({ role, live }: RunGymContext, gym?: Gym): GymSection[] {
  if (!live) return [...sectionsForRole(role, gym?.club), TEAM_SECTION];
  const can = (permission: string) => viewerCan(live.viewer, permission);
  return [
    { value: 'floor', label: phrase('Floor & doors') },
    { value: 'classes', label: phrase('Classes & check-in') },
    ...(can(ORG_PERMISSION.membersView)
      ? [{ value: 'members', label: phrase('Members', 'of a gym') } as const]
      : []),
    ...(can(ORG_PERMISSION.billingAmounts)
      ? [{ value: 'payments', label: phrase('Payments') } as const]
      : []),
    ...(can(ORG_PERMISSION.staffView) ? [TEAM_SECTION] : []),
    ...(can(ORG_PERMISSION.settingsEdit) ? [SETTINGS_SECTION] : []),
  ];
}

/** Money and members are the owner's. A club has a circuit in place of a workout of the day. */
export const sectionsForRole = (role: RunGymContext['role'], club = false): GymSection[] =>
  OWNER_SECTIONS.filter(({ value }) => role === 'OWNER' || (value !== 'payments' && value !== 'members')).map(
    (section) =>
      club && section.value === 'wod' ? { ...section, label: phrase('Express circuit') } : section,
  );
