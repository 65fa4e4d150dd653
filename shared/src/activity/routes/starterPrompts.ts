import { type Phrase, phrase } from '../../localization/phrase.ts';

const IMPERIAL = [
  phrase('3 mile loop from here'),
  phrase('Easy 20 minute walk'),
  phrase('Out and back, 6 miles'),
  phrase('Long ride, 20 miles'),
  phrase('Something new near me'),
];

const METRIC = [
  phrase('5K loop from here'),
  phrase('Easy 20 minute walk'),
  phrase('Out and back, 10K'),
  phrase('Long ride, 30 km'),
  phrase('Something new near me'),
];

/** What people may ask the assistant for when it plans a route. */
export const starterPrompts = (isImperial: boolean): readonly Phrase[] => (isImperial ? IMPERIAL : METRIC);
