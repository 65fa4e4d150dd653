import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { HeartRateTarget } from '../../health/HeartRateTarget.ts';

interface TrainingTarget extends HeartRateTarget {
  key: string;
  label: Phrase;
  detail: Phrase;
  color: string;
}

/** Shares of the maximum heart rate for the usual kinds of sessions. */
export const HEART_RATE_TARGETS: readonly TrainingTarget[] = [
  {
    key: 'recovery',
    label: phrase('Recovery'),
    detail: phrase('The day after a hard one'),
    color: '#60A5FA',
    minPercent: 50,
    maxPercent: 62,
  },
  {
    key: 'easy',
    label: phrase('Easy and long'),
    detail: phrase('You can talk in whole sentences'),
    color: '#34D399',
    minPercent: 62,
    maxPercent: 75,
  },
  {
    key: 'tempo',
    label: phrase('Tempo'),
    detail: phrase('20 to 60 minutes at a steady effort'),
    color: '#FBBF24',
    minPercent: 76,
    maxPercent: 84,
  },
  {
    key: 'threshold',
    label: phrase('Threshold'),
    detail: phrase('As fast as you could go for an hour'),
    color: '#FB923C',
    minPercent: 84,
    maxPercent: 91,
  },
  {
    key: 'intervals',
    label: phrase('Hard intervals'),
    detail: phrase('2 to 5 minutes, with rest between'),
    color: '#F87171',
    minPercent: 91,
    maxPercent: 100,
  },
];

/** What each zone is good for, by its key. */
export const HEART_RATE_ZONE_LINES: Readonly<Record<string, Phrase>> = {
  'zone-1': phrase('Warming up and cooling down'),
  'zone-2': phrase('Builds endurance, and you can keep it up for hours'),
  'zone-3': phrase('Makes a steady pace feel easier'),
  'zone-4': phrase('Lets you stay fast for longer'),
  'zone-5': phrase('Short efforts for speed and power'),
};
