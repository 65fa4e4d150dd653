import { phraseFromData, phrase, type Phrase } from '../localization/phrase.ts';
import { firstNameOf } from '../text/firstNameOf.ts';

/** Somebody who may be a friend. */
export interface SuggestedPerson {
  creatorProfileId: string;
  username: string;
  displayName: string;
  avatarUrl: string | null;
  isVerified: boolean;
}

/** Somebody behind an address or number of the person's contacts. */
export interface ContactMatch extends SuggestedPerson {
  userId: string;
  isFollowed: boolean;
  matchedHashes: string[];
}

/** What the server says to the digests of somebody's contacts. */
export interface ContactMatches {
  matches?: ContactMatch[];
}

interface Ties {
  mutualFollowerCount?: number;
  /** Some of them, to be named. */
  mutualFollowers?: { displayName: string }[];
  followsYou?: boolean;
  sharedSquadCount?: number;
}

/** Somebody whom people know who are known. */
export interface BuddySuggestion extends SuggestedPerson, Ties {}

export interface FriendSuggestion extends Ties {
  match: SuggestedPerson;
  /** How the person has them in their contacts. */
  contactName?: string;
}

interface MergeOptions {
  excludeIds: ReadonlySet<string>;
  ownCreatorProfileId: string | null;
}

const tiesOf = ({ mutualFollowerCount, mutualFollowers, followsYou, sharedSquadCount }: Ties): Ties => ({
  ...(mutualFollowerCount !== undefined && { mutualFollowerCount }),
  ...(mutualFollowers && { mutualFollowers }),
  ...(followsYou !== undefined && { followsYou }),
  ...(sharedSquadCount !== undefined && { sharedSquadCount }),
});

/** People from the contacts first. Nobody stands twice. */
export function mergeFriendSuggestions(
  fromContacts: readonly FriendSuggestion[],
  fromServer: readonly BuddySuggestion[],
  { excludeIds, ownCreatorProfileId }: MergeOptions,
): FriendSuggestion[] {
  const merged = new Map<string, FriendSuggestion>();
  const isWanted = (id: string) => id !== '' && id !== ownCreatorProfileId && !excludeIds.has(id);
  for (const suggestion of fromContacts) {
    const id = suggestion.match.creatorProfileId;
    if (isWanted(id) && !merged.has(id)) merged.set(id, suggestion);
  }
  for (const person of fromServer) {
    const id = person.creatorProfileId;
    if (isWanted(id)) merged.set(id, { ...(merged.get(id) ?? { match: person }), ...tiesOf(person) });
  }
  return [...merged.values()];
}

/** Why somebody is suggested, or null where there is nothing to say. */
export function describeSuggestionReason(suggestion: FriendSuggestion): Phrase | null {
  const { contactName, mutualFollowers = [], followsYou, match } = suggestion;
  if (contactName) return phrase('In your contacts as {{name}}', { name: contactName });
  const count = suggestion.mutualFollowerCount ?? mutualFollowers.length;
  const [first, second] = mutualFollowers;
  if (count <= 0 || !first) {
    if (followsYou) return phrase('Follows you');
    return match.username ? phraseFromData(`@${match.username}`) : null;
  }
  const name = firstNameOf(first.displayName);
  if (count === 1) return phrase('Followed by {{name}}', { name });
  if (count === 2 && second) {
    return phrase('Followed by {{name}} and {{other}}', { name, other: firstNameOf(second.displayName) });
  }
  return phrase('Followed by {{name}} and {{count}} others', { name, count: count - 1 });
}

/** What the person's own invitations lead to them by. */
export interface OwnInvite {
  inviteCode: string;
}

/** Whether the person hears of somebody's workouts. */
export interface WorkoutBell {
  isOn: boolean;
}

const FIND_PEOPLE_STEPS = ['gym', 'invite', 'people'] as const;
export type FindPeopleStep = (typeof FIND_PEOPLE_STEPS)[number];

/** How far somebody has come in finding people, which the feed offers once. */
export interface FindPeopleRecord {
  status: 'pending' | 'done';
  step: FindPeopleStep;
}

export const pendingRecord = (): FindPeopleRecord => ({ status: 'pending', step: 'gym' });

export const stepsFor = ({ hasGym }: { hasGym: boolean }): FindPeopleStep[] =>
  FIND_PEOPLE_STEPS.filter((step) => step !== 'gym' || hasGym);

export const currentStep = ({ step }: FindPeopleRecord, steps: readonly FindPeopleStep[]) =>
  steps.includes(step) ? step : steps[0];

const stepBeside = (step: FindPeopleStep, steps: readonly FindPeopleStep[], offset: number) =>
  (steps.includes(step) && steps[steps.indexOf(step) + offset]) || null;

export const nextStep = (step: FindPeopleStep, steps: readonly FindPeopleStep[]) =>
  stepBeside(step, steps, 1);
export const previousStep = (step: FindPeopleStep, steps: readonly FindPeopleStep[]) =>
  stepBeside(step, steps, -1);

export const shouldShowFindPeople = ({
  record,
  onMainFeed,
  gymsReady,
}: {
  record: FindPeopleRecord | null;
  onMainFeed: boolean;
  gymsReady: boolean;
}) => record?.status === 'pending' && onMainFeed && gymsReady;

/** Some of those who train in the same gym. */
export const gymPeople = <Person extends { creatorProfileId?: string }>(
  people: readonly Person[] | undefined,
  ownCreatorProfileId: string | null,
  limit = 4,
): (Person & { creatorProfileId: string })[] =>
  (people ?? [])
    .filter(
      (person): person is Person & { creatorProfileId: string } =>
        Boolean(person.creatorProfileId) && person.creatorProfileId !== ownCreatorProfileId,
    )
    .slice(0, limit);
