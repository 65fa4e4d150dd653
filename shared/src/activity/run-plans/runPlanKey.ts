import { phrase } from '../../localization/phrase.ts';
import { isRecord } from '../../utils/isRecord.ts';
import type { MondayFirst } from '../../utils/weekday.ts';
import type { RunPlanCheckIn, RunPlanDocument, RunPlanSettings } from './runPlanSettings.ts';
import { INCOMPLETE_PLAN, InvalidRunPlan, readRunPlanOptions, validateRunPlan } from './validateRunPlan.ts';

const LONGEST_FIRST = 2000;
const LONGEST = 8000;

/** The plan as one line of text that fits a link. */
export function encodeRunPlan(document: RunPlanDocument): string {
  const { settings, reviews } = validateRunPlan(document);
  const { version, goal, weeks, startDate, days, weeklyMinutes, longestMinutes, experience } = settings;
  const pace = settings.easyPaceSecondsPerKm ?? 0;
  const basics = [
    version,
    goal,
    weeks,
    startDate,
    days.join(''),
    weeklyMinutes,
    longestMinutes,
    pace,
    experience,
  ];
  const race =
    version === 1
      ? settings.raceDate
        ? [`r${settings.raceDate}`]
        : []
      : [settings.raceDate ?? '-', toHex(JSON.stringify(readRunPlanOptions(settings)))];
  const checkIns = reviews
    .toSorted((a, b) => a.week - b.week)
    .map((one) =>
      [one.week, one.completedMinutes, one.longestMinutes, one.easyRpe ?? 0, one.pain ? 1 : 0].join(),
    );
  return [...basics, ...race, ...checkIns].join('_');
}

/** The plan's key without what its runner has reported. */
export const runPlanKey = ({ settings }: Pick<RunPlanDocument, 'settings'>) =>
  encodeRunPlan({ settings, reviews: [] });

/** Throws `InvalidRunPlan` when the key is damaged, or from a newer version. */
export function decodeRunPlan(key: string): RunPlanDocument {
  const isFirst = key.startsWith('1_');
  if (key.length > (isFirst ? LONGEST_FIRST : LONGEST) || !/^[a-z0-9_,.-]+$/.test(key)) {
    throw new InvalidRunPlan([INCOMPLETE_PLAN]);
  }
  const [
    version = '',
    goal = '',
    weeks,
    startDate = '',
    days = '',
    weekly,
    longest,
    pace,
    experience,
    ...rest
  ] = key.split('_');
  if (!['1', '2', '3'].includes(version) || (version === '1') !== isFirst) {
    throw new InvalidRunPlan([phrase('This plan needs a newer version of Corvanta.')]);
  }

  const hasRace = isFirst && rest[0]?.startsWith('r');
  const [race, options] = isFirst ? [hasRace ? rest[0]?.slice(1) : '-', '7b7d'] : rest;
  const checkIns = rest.slice(isFirst ? Number(hasRace) : 2);
  const settings: RunPlanSettings = {
    version: Number(version) as RunPlanSettings['version'],
    goal,
    weeks: toNumber(weeks),
    startDate,
    days: Array.from(days, (day) => toNumber(day) as MondayFirst),
    weeklyMinutes: toNumber(weekly),
    longestMinutes: toNumber(longest),
    easyPaceSecondsPerKm: toNumber(pace) || (pace === '0' ? null : Number.NaN),
    experience: experience as RunPlanSettings['experience'],
    ...(race !== '-' && { raceDate: race ?? '' }),
    ...decodeOptions(options),
  };
  return validateRunPlan({ settings, reviews: checkIns.map(decodeCheckIn) });
}

const toNumber = (text = '') => (/^\d+$/.test(text) ? Number(text) : Number.NaN);

const toHex = (text: string) =>
  Array.from(text, (character) => character.charCodeAt(0).toString(16).padStart(2, '0')).join('');

function decodeOptions(hex = '') {
  const text = /^(?:[0-9a-f]{2})+$/.test(hex)
    ? hex.replace(/../g, (pair) => String.fromCharCode(Number.parseInt(pair, 16)))
    : '';
  const options = readRunPlanOptions(parseJson(text));
  if (!options) throw new InvalidRunPlan([phrase('Invalid plan preferences.')]);
  return options;
}

function parseJson(text: string): unknown {
  try {
    const value: unknown = JSON.parse(text);
    // What isn't set may be written as null.
    return isRecord(value)
      ? Object.fromEntries(Object.entries(value).filter(([, one]) => one !== null))
      : null;
  } catch {
    return null;
  }
}

function decodeCheckIn(text: string): RunPlanCheckIn {
  const parts = text.split(',');
  const [week, completed, longest, rpe, pain] = parts;
  if (parts.length !== 5 || (pain !== '0' && pain !== '1'))
    throw new InvalidRunPlan([phrase('Invalid check-in.')]);
  return {
    week: toNumber(week),
    completedMinutes: toNumber(completed),
    longestMinutes: toNumber(longest),
    easyRpe: rpe === '0' ? null : toNumber(rpe),
    pain: pain === '1',
  };
}
