import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { type RunPlanSettings, runPlanEndDate } from '@corvanta/shared/src/running/runPlanSettings';

/** Such as "12 weeks · 3 runs a week · Race day 24 May". */
export function runEditorSummary(settings: RunPlanSettings, shortDate: (date: string) => string): Phrase {
  const { weeks, days, raceDate } = settings;
  return phrase('{weeks} · {runs} · {end}', {
    weeks: weeks === 1 ? phrase('1 week') : phrase('{{count}} weeks', { count: weeks }),
    runs:
      days.length === 1 ? phrase('1 run a week') : phrase('{{count}} runs a week', { count: days.length }),
    end: raceDate
      ? phrase('Race day {date}', { date: shortDate(raceDate) })
      : phrase('Ends {date}', { date: shortDate(runPlanEndDate(settings)) }),
  });
}
