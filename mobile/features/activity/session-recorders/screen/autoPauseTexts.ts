import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { AutoPauseReason } from '@corvanta/shared/src/activity/recording/SessionDraft';

export const BACKGROUND_HELP = phrase(
  'Keeps recording in background. Pauses if the app closes or after 2 hours away.',
);

export const PAUSED = phrase('Paused. The clock waits for you.');

export const autoPauseText = (reason: AutoPauseReason): Phrase =>
  reason === 'app_closed'
    ? phrase('This session was paused because the app was closed.')
    : phrase('This session was paused after 2 hours in the background.');
