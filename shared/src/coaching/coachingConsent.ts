import { type Phrase, phrase, type Translate } from '../localization/phrase.ts';
import type { CoachingRelationship } from './CoachingRecords.ts';

/** What coaches see of their clients. The server shares this and nothing more. */
export const COACHING_SHARED = [
  {
    key: 'training',
    title: phrase('Training'),
    detail: phrase(
      'Your programs, saved workouts, every workout you log, and your runs and other activities.',
    ),
  },
  {
    key: 'nutrition',
    title: phrase('Nutrition'),
    detail: phrase(
      'The last 7 days of your food diary, the meal plan you follow, your calorie and macro targets, and the diets, allergens and foods you avoid.',
    ),
  },
  { key: 'goals', title: phrase('Goals'), detail: phrase('Your own goals and how each one is going.') },
  { key: 'body', title: phrase('Body'), detail: phrase('Your weigh-ins, height and date of birth.') },
  { key: 'injuries', title: phrase('Injuries'), detail: phrase('Anything noted on your profile.') },
  {
    key: 'answers',
    title: phrase('About you'),
    detail: phrase(
      'Your experience level, your fitness goals, and your answers to your coach’s questions and forms.',
    ),
  },
] as const satisfies readonly { key: string; title: Phrase; detail: Phrase }[];

export type SharedKey = (typeof COACHING_SHARED)[number]['key'];

const CONSENT_ICONS = {
  training: 'barbell-outline',
  nutrition: 'nutrition-outline',
  goals: 'flag-outline',
  body: 'body-outline',
  injuries: 'medkit-outline',
  answers: 'clipboard-outline',
} as const satisfies Record<SharedKey, string>;

/** What people agree to with a coach: others than the coach see something of them, too. */
export const CONSENT_ITEMS = [
  ...COACHING_SHARED.map((item) => ({ ...item, icon: CONSENT_ICONS[item.key] })),
  {
    key: 'squads',
    icon: 'people-outline',
    title: phrase('Your coach’s squads'),
    detail: phrase('You join them. Other clients there see your name, your picture and the days you train.'),
  },
] as const;

const COACHING_PRIVATE = [
  phrase('Your squads and followers'),
  phrase('Messages with anyone else'),
  phrase('Your recipe box'),
  phrase('Goals you joined that someone else started, and your tasks'),
] as const;

export const COACHING_CONSENT_HEADING = phrase('Accepting shares');
export const COACHING_SHARING_STOPS = phrase(
  'End coaching whenever you like: your coach loses access and your history stays yours.',
);
export const COACHING_CONSENT_PROMISE = phrase('Nothing is shared until you accept. {stops}', {
  stops: COACHING_SHARING_STOPS,
});

export const whatCoachCanSee = (coachName: string) => phrase('What {name} can see', { name: coachName });

/** "training, nutrition and goals" */
export function coachingSharedSummary(t: Translate): string {
  const titles = COACHING_SHARED.map(({ title }) => t(title).toLocaleLowerCase());
  const last = titles.pop() ?? '';
  return t('{items} and {last}', { items: titles.join(', '), last });
}

export function coachingPrivateSummary(t: Translate): string {
  const items = COACHING_PRIVATE.map((item) => {
    const text = t(item);
    return text.charAt(0).toLocaleLowerCase() + text.slice(1);
  });
  return t('Stays private: {items}.', { items: items.join(', ') });
}

export const invitePreview = ({ coach }: Pick<CoachingRelationship, 'coach'>) => ({
  coachName: coach.displayName,
  coachUserName: coach.userName,
  coachPhotoUrl: coach.photoUrl ?? null,
});

export const canRespondToInvite = ({ status }: Pick<CoachingRelationship, 'status'>) => status === 'PENDING';

export const buildInviteResponse = (accept: boolean) => ({ accept });
