import type { GoalCadenceEnum } from '@corvanta/shared/src/api/valueSets/goalCadenceEnum.generated';
import type { GoalInstanceVisibilityEnum } from '@corvanta/shared/src/api/valueSets/goalInstanceVisibilityEnum.generated';
import type { GoalMeasurementTypeEnum } from '@corvanta/shared/src/api/valueSets/goalMeasurementTypeEnum.generated';
import type { GoalTrackingMetricEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingMetricEnum.generated';
import type { GoalTrackingSourceEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingSourceEnum.generated';
import { buildEmojiTheme, DEFAULT_MOOD_EMOJIS, getEmojiOptions } from '@corvanta/shared/src/goals/emojiTheme';
import {
  isCountedIn,
  metricOfUnit,
  shownGoalAmount,
  storedGoalAmount,
} from '@corvanta/shared/src/goals/goalAmount';
import type { GoalSuggestion, GoalTrackingConfig } from '@corvanta/shared/src/goals/GoalConfig';
import { GOAL_COLORS } from '@corvanta/shared/src/goals/goalIcons';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { joinGoals } from '@corvanta/shared/src/goals/joinGoals';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { findSport } from './findSport';

/** What the editor's fields hold. Numbers are as typed. */
export interface GoalForm {
  name: string;
  iconKind: string;
  iconValue: string | null;
  accentColor: string;
  measurementType: GoalMeasurementTypeEnum;
  cadence: GoalCadenceEnum;
  target: string;
  minutes: number;
  emojis: readonly string[];
  unit: string;
  trackingSource: GoalTrackingSourceEnum;
  trackingConfig: GoalTrackingConfig | null;
  visibility: GoalInstanceVisibilityEnum;
  allowJoin: boolean;
}

const USUAL_MINUTES = 10;

export const EMPTY_FORM: GoalForm = {
  name: '',
  iconKind: 'IONICON',
  iconValue: 'flag',
  accentColor: GOAL_COLORS[0] ?? '#7C6CF5',
  measurementType: 'CHECKBOX',
  cadence: 'DAILY',
  target: '',
  minutes: USUAL_MINUTES,
  emojis: DEFAULT_MOOD_EMOJIS,
  unit: '',
  trackingSource: 'MANUAL',
  trackingConfig: null,
  visibility: 'PRIVATE',
  allowJoin: false,
};

export function formOfGoal(goal: GoalInstance): GoalForm {
  const { trackingConfig = null, measurementType } = goal;
  return {
    name: goal.name,
    iconKind: goal.iconKind ?? EMPTY_FORM.iconKind,
    iconValue: goal.iconValue ?? null,
    accentColor: goal.accentColor ?? EMPTY_FORM.accentColor,
    measurementType,
    cadence: goal.cadence,
    ...amountsOf(goal, goal.target),
    emojis: getEmojiOptions(goal),
    unit: goal.unit ?? '',
    trackingSource: goal.trackingSource ?? 'MANUAL',
    trackingConfig,
    visibility: goal.visibility ?? 'PRIVATE',
    allowJoin: goal.allowJoin ?? false,
  };
}

export function formOfSuggestion(name: string, suggestion: GoalSuggestion): GoalForm {
  const {
    measurementType = 'CHECKBOX',
    defaultTarget,
    trackingConfig = null,
    unit = null,
  } = suggestion ?? {};
  return {
    ...EMPTY_FORM,
    name,
    iconKind: suggestion?.iconKind ?? EMPTY_FORM.iconKind,
    iconValue: suggestion?.iconValue ?? EMPTY_FORM.iconValue,
    accentColor: suggestion?.accentColor ?? EMPTY_FORM.accentColor,
    measurementType,
    cadence: suggestion?.defaultCadence ?? 'DAILY',
    ...amountsOf({ measurementType, trackingConfig, unit }, defaultTarget),
    unit: unit ?? '',
    trackingSource: suggestion?.trackingSource ?? 'MANUAL',
    trackingConfig,
  };
}

type Measured = Pick<GoalInstance, 'measurementType' | 'trackingConfig' | 'unit'>;

const amountsOf = (goal: Measured, target: number | null | undefined) => ({
  target: goal.measurementType === 'GOAL_COUNT' && target ? String(shownGoalAmount(goal, target)) : '',
  minutes:
    goal.measurementType === 'COUNTDOWN_TIMER' && target
      ? Math.max(1, Math.round(target / 60))
      : USUAL_MINUTES,
});

const targetOf = ({ target, unit }: GoalForm) => readAmount(target, { isWhole: isCountedIn(unit) }) ?? 0;

/** A goal needs a name, and a counted one a number to reach. */
export const isReadyToSave = (form: GoalForm) =>
  form.name.trim() !== '' && (form.measurementType !== 'GOAL_COUNT' || targetOf(form) > 0);

export const hasUnit = ({ measurementType }: Pick<GoalForm, 'measurementType'>) =>
  measurementType === 'GOAL_COUNT' || measurementType === 'COUNTER';

/** What a goal that fills itself counts, unless its unit says otherwise. */
const USUAL_METRIC: Record<Exclude<GoalTrackingSourceEnum, 'MANUAL'>, GoalTrackingMetricEnum> = {
  STEPS: 'STEPS',
  WORKOUT: 'COUNT',
  ACTIVITY: 'COUNT',
  NUTRITION: 'MEALS_LOGGED',
};

/** Only a manual daily goal keeps its practice days. */
function trackingConfigOf({
  name,
  trackingSource,
  trackingConfig,
  cadence,
  unit,
}: GoalForm): GoalTrackingConfig | null {
  if (trackingSource !== 'MANUAL') {
    if (trackingConfig) return trackingConfig;
    const metric = metricOfUnit(unit, trackingSource) ?? USUAL_METRIC[trackingSource];
    const sport = trackingSource === 'ACTIVITY' ? findSport(name) : undefined;
    // Indoor cycling is no ride, and has no distance.
    return sport && (sport !== 'ride' || metric === 'DISTANCE_METERS') ? { metric, sport } : { metric };
  }
  const practiceDays = cadence === 'DAILY' ? trackingConfig?.practiceDays : undefined;
  return practiceDays ? { metric: 'COUNT', practiceDays } : null;
}

export const withTrackingSource = (
  form: GoalForm,
  opened: GoalForm,
  trackingSource: GoalTrackingSourceEnum,
): GoalForm => ({
  ...form,
  trackingSource,
  trackingConfig: trackingSource === opened.trackingSource ? opened.trackingConfig : null,
  // What is counted elsewhere is a number.
  ...(trackingSource !== 'MANUAL' && { measurementType: 'GOAL_COUNT' }),
});

/** A new goal counts what its unit says, whatever it was suggested to count. One that exists goes on as it has begun. */
export function readNewForm(form: GoalForm) {
  const metric = metricOfUnit(form.unit, form.trackingSource);
  const { trackingConfig } = form;
  return readForm(
    metric && trackingConfig ? { ...form, trackingConfig: { ...trackingConfig, metric } } : form,
  );
}

/** The fields of the goal that the form stands for. */
function readForm(form: GoalForm) {
  const { measurementType, visibility } = form;
  const trackingConfig = trackingConfigOf(form);
  const unit = (hasUnit(form) && form.unit.trim()) || null;
  return {
    name: form.name.trim(),
    iconKind: form.iconKind,
    iconValue: form.iconValue,
    accentColor: form.accentColor,
    measurementType,
    cadence: form.cadence,
    target: storedTarget(form, { trackingConfig, unit }),
    unit,
    trackingSource: form.trackingSource,
    trackingConfig,
    visibility,
    allowJoin: visibility !== 'PRIVATE' && form.allowJoin,
    ...(measurementType === 'EMOJI_CHOICE' && { theme: buildEmojiTheme(form.emojis) }),
  };
}

/** The goal with what was changed in the form. Another device may have changed the rest since the form was opened. */
export function withForm(goal: GoalInstance, opened: GoalForm, form: GoalForm): GoalInstance {
  const before = { ...goal, ...readForm(opened) };
  const changed = { ...goal, ...readForm(form) };
  return (joinGoals(before, goal, changed) as GoalInstance | null) ?? changed;
}

function storedTarget(form: GoalForm, goal: Omit<Measured, 'measurementType'>): number | null {
  switch (form.measurementType) {
    case 'COUNTDOWN_TIMER':
      return Math.max(1, form.minutes) * 60;
    case 'GOAL_COUNT':
      return storedGoalAmount(goal, targetOf(form));
    case 'STAR_RATING':
      return 10;
    case 'EMOJI_CHOICE':
      return form.emojis.length;
    case 'CHECKBOX':
    case 'COUNTER':
      return null;
  }
}
