import type { NotificationTypeEnum } from '../api/valueSets/notificationTypeEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';

interface NotificationChoice {
  /** The field of the account's preferences. People hear of it unless that is false. */
  name: string;
  label: Phrase;
  types: readonly NotificationTypeEnum[];
}

/** What people may switch off. Everything else always reaches them. */
export const NOTIFICATION_CHOICES: readonly NotificationChoice[] = [
  { name: 'cheers', label: phrase('Cheers'), types: ['WorkoutLike', 'ActivityClap'] },
  { name: 'comments', label: phrase('Comments'), types: ['Comment'] },
  { name: 'follows', label: phrase('New followers'), types: ['Follow', 'FollowBack'] },
  {
    name: 'friendsTraining',
    label: phrase('Workouts of people whose bell you rang'),
    types: ['FollowedUserWorkoutCompleted', 'FollowedUserActivityCompleted'],
  },
  { name: 'invitations', label: phrase('Invitations'), types: ['SquadInvite', 'ChallengeInvite'] },
];
