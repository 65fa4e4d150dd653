import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import {
  type RunPlanSettings,
  runPlanEndDate,
} from '@corvanta/shared/src/activity/run-plans/runPlanSettings';

type DateText = (date: string) => string;

/** Such as "12 weeks · 3 runs a week · Race day 24 May". */
export function runEditorSummary(settings: RunPlanSettings, shortDate: DateText): Phrase {
  const { weeks } = settings;
  return phrase('{weeks} · {runs} · {end}', {
    weeks: weeks === 1 ? phrase('1 week') : phrase('{{count}} weeks', { count: weeks }),
    runs: runsAWeek(settings),
    end: planEnd(settings, shortDate),
  });
}

export const runsAWeek = ({ days }: Pick<RunPlanSettings, 'days'>): Phrase =>
  days.length === 1 ? phrase('1 run a week') : phrase('{{count}} runs a week', { count: days.length });

export const planEnd = (settings: RunPlanSettings, shortDate: DateText): Phrase =>
  settings.raceDate
    ? phrase('Race day {date}', { date: shortDate(settings.raceDate) })
    : phrase('Ends {date}', { date: shortDate(runPlanEndDate(settings)) });
