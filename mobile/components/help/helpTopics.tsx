import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import type { IconName } from '../type/Icon';
import { GPS_SIGNALS } from './gpsSignals';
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

const signals = Object.values(GPS_SIGNALS).map(({ bars, color, label, help }): HelpItem => ({
  icon: 'cellular',
  customIcon: <GpsSignalHelpIcon level={bars} color={color} mutedColor="rgba(128,128,128,0.32)" />,
  title: label,
  description: help,
}));

/** What each help sheet explains. */
const TOPICS = {
  weekStreak: [
    {
      icon: 'flame',
      iconBackgroundColor: '#f97316',
      title: phrase('Weeks in a row'),
      description: phrase('The number in the flame: weeks with at least one workout.'),
    },
    {
      icon: 'calendar',
      iconBackgroundColor: '#eab308',
      title: phrase('Days in a row'),
      description: phrase('Each day with a finished workout adds one.'),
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
      description: phrase(
        'A day of rest that holds your days in a row. You have two each week, from Monday on.',
      ),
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
    ...signals,
    {
      icon: 'phone-portrait-outline',
      title: phrase('Where you carry it'),
      description: phrase('Your arm or an upper pocket is best. Leave battery saving off.'),
    },
    {
      icon: 'train-outline',
      title: phrase('In a tunnel'),
      description: phrase('The recording goes on. The way through is added when the signal is back.'),
    },
  ],
} satisfies Record<string, HelpItem[]>;

export type HelpType = keyof typeof TOPICS;

export const getHelpItems = (type: HelpType): readonly HelpItem[] => TOPICS[type];
