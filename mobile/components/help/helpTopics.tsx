import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import type { IconName } from '../type/Icon';
import { GpsSignalHelpIcon } from './helpIcons';

export interface HelpItem {
  icon: IconName;
  iconColor?: string | undefined;
  /** Turns the icon's chip into one tinted with this colour. */
  iconBackgroundColor?: string | undefined;
  iconShape?: 'square' | 'circle' | undefined;
  /** Drawn in the chip's place. */
  customIcon?: ReactNode;
  title: Phrase;
  trailingLabel?: Phrase | undefined;
  description?: Phrase | undefined;
}

const signal = (level: number, color: string, title: Phrase, description: Phrase): HelpItem => ({
  icon: 'cellular',
  customIcon: <GpsSignalHelpIcon level={level} color={color} mutedColor="rgba(128,128,128,0.32)" />,
  title,
  description,
});

/** What each help sheet explains. */
const TOPICS = {
  weekStreak: [
    {
      icon: 'flame',
      iconBackgroundColor: '#f97316',
      title: phrase('Your streak'),
      description: phrase('The weeks in a row in which you kept training.'),
    },
    {
      icon: 'checkmark',
      iconBackgroundColor: '#22c55e',
      title: phrase('Workout day'),
      description: phrase('You finished a workout on this day.'),
    },
    {
      icon: 'snow',
      iconBackgroundColor: '#38bdf8',
      title: phrase('Frozen day'),
      description: phrase('Your streak held without a workout.'),
    },
  ],
  intervalWorkout: [
    {
      icon: 'flash',
      iconBackgroundColor: '#ef4444',
      title: phrase('Work'),
      description: phrase('Keep moving until the time runs out.'),
    },
    {
      icon: 'leaf',
      iconBackgroundColor: '#22c55e',
      title: phrase('Rest'),
      description: phrase('Catch your breath. The next step starts by itself.'),
    },
    {
      icon: 'repeat',
      iconBackgroundColor: '#8b5cf6',
      title: phrase('Rounds'),
      description: phrase('The steps repeat until every round is done.'),
    },
  ],
  gpsSignal: [
    signal(4, '#22c55e', phrase('Strong'), phrase('Your route and pace will be exact.')),
    signal(3, '#38bdf8', phrase('Good'), phrase('Good enough to start.')),
    signal(1, '#f59e0b', phrase('Weak'), phrase('Move away from tall buildings and trees.')),
    signal(0, '#9ca3af', phrase('Searching'), phrase('Wait a moment under the open sky.')),
  ],
} satisfies Record<string, HelpItem[]>;

export type HelpType = keyof typeof TOPICS;

export const getHelpItems = (type: HelpType): readonly HelpItem[] => TOPICS[type];
