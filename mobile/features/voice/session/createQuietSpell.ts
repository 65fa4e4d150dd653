import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { StopReason } from './VoiceSession';

/** After so long without anything to do, nobody is listened to any more. */
export const QUIET_SPELL_MS = 180_000;

interface QuietSpellOptions {
  /** Something is being carried out. */
  isBusy: () => boolean;
  notice: (message: Phrase) => void;
  stop: (reason: StopReason) => void;
}

/**
 * Ends a conversation that somebody has forgotten, which would send on all that is said in the room. Talk there isn't quiet,
 * so what counts is that something was asked for.
 */
export function createQuietSpell({ isBusy, notice, stop }: QuietSpellOptions) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const begin = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isBusy()) return begin();
      notice(phrase('Stopped listening, since nothing was asked for a while'));
      stop('idle');
    }, QUIET_SPELL_MS);
  };
  return {
    /** Goes on where it has begun already: a lost connection is no request. */
    begin() {
      if (timer === undefined) begin();
    },
    beginAnew() {
      if (timer !== undefined) begin();
    },
    end() {
      clearTimeout(timer);
      timer = undefined;
    },
  };
}
