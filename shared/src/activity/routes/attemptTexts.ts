import type { RouteAttempt } from '../FitnessActivity.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { clockText } from '../../units/formatDuration.ts';
import { partialCoveragePercent } from './partialCoveragePercent.ts';

type Tried = Pick<RouteAttempt, 'routeName' | 'isCompleted' | 'coveragePercent' | 'elapsedSeconds'>;

/** How somebody did on the route that they followed. */
export const routeAttemptTitle = ({ routeName: name, isCompleted, coveragePercent }: Tried): Phrase =>
  isCompleted
    ? phrase('Route completed: {name}', { name })
    : phrase('Ran {{percent}}% of {{name}}', { percent: partialCoveragePercent(coveragePercent), name });

/** Null for an attempt that was broken off. */
export const routeAttemptTime = ({ isCompleted, elapsedSeconds }: Tried): string | null =>
  isCompleted && elapsedSeconds !== null ? clockText(Math.round(elapsedSeconds)) : null;
