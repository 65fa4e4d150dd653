import type { GoalMemberRoleEnum } from '../api/valueSets/goalMemberRoleEnum.generated.ts';
import type { GoalTrackingSourceEnum } from '../api/valueSets/goalTrackingSourceEnum.generated.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';

import type { GoalInstance } from './GoalInstance.ts';

/** How somebody who takes part in a shared goal is doing. */
export interface GoalMemberSummary {
  creatorProfileId?: string;
  displayName?: string | null;
  creatorProfile?: (CreatorProfile & { creatorProfileType?: string | null }) | null;
  role?: GoalMemberRoleEnum;
  currentPeriodValue?: number;
  currentStreak?: number;
  recentDays?: { date: string; value: number }[] | null;
  includesGarminData?: boolean;
  dataAttribution?: string | null;
  totalIncludesGarminData?: boolean;
  totalDataAttribution?: string | null;
}

type Named = Pick<GoalMemberSummary, 'displayName' | 'creatorProfile'>;

export function goalMemberName({ displayName, creatorProfile }: Named): Phrase {
  const name = displayName || creatorProfile?.displayName || creatorProfile?.userName;
  return name ? phraseFromData(name) : phrase('Athlete');
}

/** A shared goal that people may join. */
export interface DiscoveredGoal {
  goalInstanceId: string;
  name: string;
  iconKind?: string;
  iconValue?: string | null;
  accentColor?: string | null;
  ownerProfile?: CreatorProfile | null;
  memberCount?: number;
  isMember?: boolean;
  trackingSource?: GoalTrackingSourceEnum;
}

/** The goal that somebody takes part in from now on, or null after a no. */
export type AnsweredInvite = GoalInstance | null;

export interface GoalInvite {
  goalInviteId: string;
  goal: DiscoveredGoal;
  inviter?: CreatorProfile | null;
}
