/**
 * Lists a member's first steps with their done flags, in a fixed order. Three steps are there in
 * any case; inviting needs the right to invite and the meal needs nutrition enabled, so the list
 * holds three to five items.
 */
export type SquadStarterId = 'chat' | 'workout' | 'high-five' | 'invite' | 'meal';

export interface SquadStarterItem {
  id: SquadStarterId;
  completed: boolean;
}

interface Progress {
  hasChatted: boolean;
  hasLoggedWorkout: boolean;
  hasHighFived: boolean;
  canInvite: boolean;
  hasTeammate: boolean;
  nutritionEnabled: boolean;
  hasLoggedMeal: boolean;
}

/** The first steps of a new member. */
export const buildSquadStarterChecklist = (progress: Progress): SquadStarterItem[] => [
  { id: 'chat', completed: progress.hasChatted },
  { id: 'workout', completed: progress.hasLoggedWorkout },
  { id: 'high-five', completed: progress.hasHighFived },
  ...(progress.canInvite ? [{ id: 'invite', completed: progress.hasTeammate } as const] : []),
  ...(progress.nutritionEnabled ? [{ id: 'meal', completed: progress.hasLoggedMeal } as const] : []),
];
