import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { CoachEmailInvitation, CoachingClient, CoachingLibraryKindSummary } from '../CoachingRecords.ts';
import type { CoachSettings } from './CoachSettings.ts';

export type StartStepKey = 'demo' | 'welcome' | 'library' | 'payments' | 'invite';

interface StartStep {
  key: StartStepKey;
  icon: 'people' | 'chatbubble-ellipses' | 'library' | 'card' | 'person-add';
  title: Phrase;
  detail: Phrase;
}

/** What a new practice needs, in this order. */
export const START_STEPS: readonly StartStep[] = [
  {
    key: 'demo',
    icon: 'people',
    title: phrase('Try it with demo clients'),
    detail: phrase('Three made-up people with four weeks behind them'),
  },
  {
    key: 'welcome',
    icon: 'chatbubble-ellipses',
    title: phrase('Write your welcome'),
    detail: phrase('It greets everybody who begins with you'),
  },
  {
    key: 'library',
    icon: 'library',
    title: phrase('Fill your library'),
    detail: phrase('Write a plan once, and give it to many'),
  },
  {
    key: 'payments',
    icon: 'card',
    title: phrase('Get paid'),
    detail: phrase('Connect Stripe, and set your price'),
  },
  {
    key: 'invite',
    icon: 'person-add',
    title: phrase('Invite your first client'),
    detail: phrase('By your link, a username or email'),
  },
];

interface Practice {
  clients: readonly Pick<CoachingClient, 'demoKey'>[];
  emailed: readonly CoachEmailInvitation[];
  settings: Pick<CoachSettings, 'welcomeMessage' | 'welcomeVideo'>;
  library: readonly CoachingLibraryKindSummary[];
  canBePaid: boolean;
}

/** Everybody has a few workouts from the start. */
const MADE_BY_COACHES = ['PROGRAM', 'MEAL_PLAN', 'RUN_PLAN'];

/** A step is done when the server knows of it, and not because somebody has pressed it. */
export function doneSteps({
  clients,
  emailed,
  settings,
  library,
  canBePaid,
}: Practice): Record<StartStepKey, boolean> {
  return {
    // With somebody real there is nothing left to try.
    demo: clients.length > 0,
    welcome: Boolean(settings.welcomeMessage || settings.welcomeVideo),
    library: library.some(({ kind, count }) => MADE_BY_COACHES.includes(kind) && count > 0),
    payments: canBePaid,
    invite: emailed.length > 0 || clients.some(({ demoKey }) => !demoKey),
  };
}
