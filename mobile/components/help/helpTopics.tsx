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
  title: string;
  trailingLabel?: string | undefined;
  description?: string | undefined;
}

const signal = (level: number, color: string, title: string, description: string): HelpItem => ({
  icon: 'cellular',
  customIcon: <GpsSignalHelpIcon level={level} color={color} mutedColor="rgba(128,128,128,0.32)" />,
  title,
  description,
});

/** What each help sheet explains. Texts are translated where they are shown. */
const TOPICS = {
  weekStreak: [
    {
      icon: 'flame',
      iconBackgroundColor: '#f97316',
      title: 'Your streak',
      description: 'The weeks in a row in which you kept training.',
    },
    {
      icon: 'checkmark',
      iconBackgroundColor: '#22c55e',
      title: 'Workout day',
      description: 'You finished a workout on this day.',
    },
    {
      icon: 'snow',
      iconBackgroundColor: '#38bdf8',
      title: 'Frozen day',
      description: 'Your streak held without a workout.',
    },
  ],
  intervalWorkout: [
    {
      icon: 'flash',
      iconBackgroundColor: '#ef4444',
      title: 'Work',
      description: 'Keep moving until the time runs out.',
    },
    {
      icon: 'leaf',
      iconBackgroundColor: '#22c55e',
      title: 'Rest',
      description: 'Catch your breath. The next step starts by itself.',
    },
    {
      icon: 'repeat',
      iconBackgroundColor: '#8b5cf6',
      title: 'Rounds',
      description: 'The steps repeat until every round is done.',
    },
  ],
  gpsSignal: [
    signal(4, '#22c55e', 'Strong', 'Your route and pace will be exact.'),
    signal(3, '#38bdf8', 'Good', 'Good enough to start.'),
    signal(1, '#f59e0b', 'Weak', 'Move away from tall buildings and trees.'),
    signal(0, '#9ca3af', 'Searching', 'Wait a moment under the open sky.'),
  ],
} satisfies Record<string, HelpItem[]>;

export type HelpType = keyof typeof TOPICS;

export const getHelpItems = (type: HelpType): readonly HelpItem[] => TOPICS[type];
