import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export type GpsSignal = 'strong' | 'ok' | 'weak' | 'searching';

interface SignalLook {
  label: Phrase;
  /** The same behind the word "GPS". */
  afterGps: Phrase;
  bars: number;
  color: string;
  /** What it means for a recording. */
  help: Phrase;
}

export const GPS_SIGNALS: Readonly<Record<GpsSignal, SignalLook>> = {
  strong: {
    label: phrase('Strong'),
    afterGps: phrase('Strong', 'after GPS'),
    bars: 4,
    color: '#22c55e',
    help: phrase('Your route and pace will be exact.'),
  },
  ok: {
    label: phrase('Good'),
    afterGps: phrase('Good', 'after GPS'),
    bars: 3,
    color: '#38bdf8',
    help: phrase('Good enough to start.'),
  },
  weak: {
    label: phrase('Weak'),
    afterGps: phrase('Weak', 'after GPS'),
    bars: 1,
    color: '#f59e0b',
    help: phrase('Move away from tall buildings and trees.'),
  },
  searching: {
    label: phrase('Searching'),
    afterGps: phrase('Searching', 'after GPS'),
    bars: 0,
    color: '#9ca3af',
    help: phrase('Wait a moment under the open sky.'),
  },
};
