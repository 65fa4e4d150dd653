import type { CoachingGoalCadenceEnum } from '../../api/valueSets/coachingGoalCadenceEnum.generated.ts';
import type { CoachingGoalIconKindEnum } from '../../api/valueSets/coachingGoalIconKindEnum.generated.ts';
import { DEFAULT_MOOD_EMOJIS } from '../../goals/emojiTheme.ts';
import { ALL_PRACTICE_DAYS, normalizePracticeDays } from '../../goals/practiceDays.ts';
import { inEnglish, type Phrase, phrase, phraseFromData, type Translate } from '../../localization/phrase.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { clamp } from '../../utils/clamp.ts';
import type { CoachingGoal, CoachingGoalRequest, GoalMetric, GoalType } from './CoachingGoal.ts';
import {
  chosenGoalAccent,
  cleanGoalEmojis,
  coachingGoalPracticeDays,
  coachingGoalType,
  defaultGoalAccent,
  effectiveGoalType,
  goalEmojiProblem,
  goalIcon,
  goalIsAlwaysDaily,
  goalMetricMeta,
  goalTargetBounds,
  goalTargetInput,
  goalTargetToStored,
  goalTypeCanCount,
  goalTypeHasTarget,
  goalTypeHasUnit,
  isDailyOnlyMetric,
  suggestedGoalName,
  timerMinutesFromSeconds,
  timerSecondsToStore,
} from './goalMetrics.ts';
import type { HabitPreset } from './goalMetrics.table.ts';

/** A goal as a coach edits it. Amounts are in the coach's units. */
export interface CoachingGoalForm {
  /** Empty for the suggested one. */
  name: string;
  metric: GoalMetric;
  cadence: CoachingGoalCadenceEnum;
  practiceDays: readonly number[];
  target: number;
  countsTowardsAdherence: boolean;
  startDate: string;
  endDate: string | null;
  measurementType: GoalType;
  unit: string;
  timerMinutes: number;
  emojis: readonly string[];
  /** Null for the metric's own icon and colour. */
  icon: { kind: CoachingGoalIconKindEnum; value: string } | null;
  accentColor: string | null;
}

export const DEFAULT_NEW_GOAL = { metric: 'WORKOUT_DAYS', cadence: 'WEEKLY', target: 3 } as const;
export const DEFAULT_TIMER_MINUTES = 10;
export const MAX_TIMER_MINUTES = 240;
export const MAX_GOAL_UNIT_LENGTH = 24;
export const MAX_GOAL_NAME_LENGTH = 80;

export const emptyGoalForm = (startDate: string): CoachingGoalForm => ({
  name: '',
  ...DEFAULT_NEW_GOAL,
  practiceDays: ALL_PRACTICE_DAYS,
  countsTowardsAdherence: true,
  startDate,
  endDate: null,
  measurementType: 'GOAL_COUNT',
  unit: '',
  timerMinutes: DEFAULT_TIMER_MINUTES,
  emojis: [...DEFAULT_MOOD_EMOJIS],
  icon: null,
  accentColor: null,
});

export function goalFormWithMetric(
  form: CoachingGoalForm,
  metric: GoalMetric,
  system: MeasurementSystem = 'metric',
): CoachingGoalForm {
  const cadence = isDailyOnlyMetric(metric) ? 'DAILY' : form.cadence;
  const { min, max } = goalTargetBounds(metric, cadence, system);
  const fits = form.target >= min && form.target <= max;
  const fallback = fits ? form.target : clamp(DEFAULT_NEW_GOAL.target, min, max);
  return {
    ...form,
    metric,
    cadence,
    measurementType: effectiveGoalType(metric, form.measurementType),
    target: metric === form.metric ? form.target : (goalMetricMeta(metric, system).defaultTarget ?? fallback),
  };
}

export function goalFormFromGoal(goal: CoachingGoal, system: MeasurementSystem = 'metric'): CoachingGoalForm {
  const { metric, cadence, target, emojis } = goal;
  const type = effectiveGoalType(metric, coachingGoalType(goal));
  const icon = goalIcon(goal);
  const isOwnIcon = icon.kind !== 'IONICON' || icon.value !== goalMetricMeta(metric).icon;
  return {
    name: goal.name,
    metric,
    cadence,
    practiceDays: coachingGoalPracticeDays(goal) ?? ALL_PRACTICE_DAYS,
    target: goalTypeHasTarget(type)
      ? goalTargetInput(metric, target, system)
      : goalTargetBounds(metric, cadence, system).min,
    countsTowardsAdherence: goal.countsTowardsAdherence,
    startDate: goal.startDate,
    endDate: goal.endDate ?? null,
    measurementType: type,
    unit: goalTypeHasUnit(metric, type) ? (goal.unit ?? '') : '',
    timerMinutes: type === 'COUNTDOWN_TIMER' ? timerMinutesFromSeconds(target) : DEFAULT_TIMER_MINUTES,
    emojis: type === 'EMOJI_CHOICE' && emojis?.length ? [...emojis] : [...DEFAULT_MOOD_EMOJIS],
    icon: isOwnIcon ? icon : null,
    accentColor: chosenGoalAccent(goal),
  };
}

/** A name that the coach has typed stays. */
export const habitPresetName = (
  name: string,
  preset: HabitPreset,
  t: Translate,
  presets: readonly HabitPreset[],
) => (name.trim() && !presets.some((one) => t(one.name) === name) ? name : t(preset.name));

export function applyHabitPreset(
  form: CoachingGoalForm,
  preset: HabitPreset,
  t: Translate = inEnglish,
  presets: readonly HabitPreset[] = [],
): CoachingGoalForm {
  const { min, max } = goalTargetBounds('MANUAL', preset.cadence);
  return {
    ...form,
    metric: 'MANUAL',
    name: habitPresetName(form.name, preset, t, presets),
    measurementType: preset.measurementType,
    cadence: preset.cadence,
    target: preset.target ?? clamp(form.target, min, max),
    unit: preset.unit ?? '',
    timerMinutes: preset.timerMinutes ?? form.timerMinutes,
    emojis: preset.emojis ? [...preset.emojis] : form.emojis,
    icon: { kind: 'IONICON', value: preset.icon },
  };
}

const typeOf = ({ metric, measurementType }: CoachingGoalForm) => effectiveGoalType(metric, measurementType);

const cadenceOf = (form: CoachingGoalForm) =>
  goalIsAlwaysDaily(form.metric, typeOf(form)) ? 'DAILY' : form.cadence;

export const goalNameSuggestion = (
  form: CoachingGoalForm,
  system: MeasurementSystem = 'metric',
): Phrase | null =>
  goalTypeHasTarget(typeOf(form))
    ? suggestedGoalName({
        metric: form.metric,
        cadence: cadenceOf(form),
        target: form.target,
        unit: goalMetricMeta(form.metric, system).inputUnit,
      })
    : null;

const FRACTIONS: readonly GoalMetric[] = ['WORKOUT_VOLUME_KG', 'ACTIVITY_DISTANCE_METERS'];

/** The first thing that keeps a goal from being saved. */
export function validateGoalForm(
  form: CoachingGoalForm,
  system: MeasurementSystem = 'metric',
): Phrase | null {
  const { metric, target, timerMinutes, startDate, endDate } = form;
  const type = typeOf(form);
  const name = form.name.trim();
  const ownUnit = goalTypeHasUnit(metric, type) ? form.unit.trim() : '';
  if (!name && !goalNameSuggestion(form, system)) return phrase('Give the goal a name.');
  if (name.length > MAX_GOAL_NAME_LENGTH) {
    return phrase('Keep the name to {max} characters or fewer.', { max: MAX_GOAL_NAME_LENGTH });
  }
  if (goalTypeHasTarget(type)) {
    const { min, max } = goalTargetBounds(metric, form.cadence, system);
    if (!(Number.isFinite(target) && target > 0)) return phrase('Target must be a number above zero.');
    if (!FRACTIONS.includes(metric) && !Number.isInteger(target)) {
      return phrase('The target has to be a whole number.');
    }
    if (target < min || target > max) {
      const unit = phraseFromData(ownUnit || goalMetricMeta(metric, system).inputUnit);
      return phrase('Target must be between {min} and {max} {unit}.', { min, max, unit });
    }
  }
  if (
    type === 'COUNTDOWN_TIMER' &&
    !(Number.isInteger(timerMinutes) && timerMinutes >= 1 && timerMinutes <= MAX_TIMER_MINUTES)
  ) {
    return phrase('Set a timer length of at least one minute.');
  }
  const emojiProblem = type === 'EMOJI_CHOICE' ? goalEmojiProblem(form.emojis) : null;
  if (emojiProblem) return emojiProblem;
  if (ownUnit.length > MAX_GOAL_UNIT_LENGTH) {
    return phrase('Keep the unit to {max} characters or fewer.', { max: MAX_GOAL_UNIT_LENGTH });
  }
  if (!startDate) return phrase('Pick a start date.');
  return endDate && endDate < startDate ? phrase('End date can’t be before the start date.') : null;
}

export function buildGoalRequest(
  form: CoachingGoalForm,
  system: MeasurementSystem = 'metric',
  goal?: CoachingGoal,
  t: Translate = inEnglish,
): CoachingGoalRequest {
  const { metric } = form;
  const type = typeOf(form);
  const cadence = cadenceOf(form);
  const suggestion = goalNameSuggestion(form, system);
  const hadTarget = goal && goalTypeHasTarget(effectiveGoalType(goal.metric, coachingGoalType(goal)));
  const target =
    type === 'COUNTDOWN_TIMER'
      ? timerSecondsToStore(form.timerMinutes, goal)
      : goalTypeHasTarget(type)
        ? goalTargetToStored(metric, form.target, system, hadTarget ? goal : undefined)
        : 0;
  return {
    name: form.name.trim() || (suggestion ? t(suggestion) : ''),
    metric,
    cadence,
    practiceDays: practiceDaysToSend(cadence, form.practiceDays, goal),
    target,
    countsTowardsAdherence: goalTypeCanCount(type) && form.countsTowardsAdherence,
    startDate: form.startDate,
    endDate: form.endDate || null,
    measurementType: type,
    iconKind: form.icon?.kind ?? null,
    iconValue: form.icon?.value ?? null,
    accentColor: form.accentColor ?? defaultGoalAccent(metric),
    unit: (goalTypeHasUnit(metric, type) && form.unit.trim()) || null,
    emojis: type === 'EMOJI_CHOICE' ? cleanGoalEmojis(form.emojis) : null,
  };
}

/** An empty list clears the days of a goal that had some. */
export function practiceDaysToSend(
  cadence: CoachingGoalCadenceEnum,
  practiceDays: readonly number[],
  goal?: CoachingGoal,
): readonly number[] | null {
  const wasDaily = goal?.cadence === 'DAILY';
  if (cadence !== 'DAILY') return wasDaily ? [] : null;
  const days = normalizePracticeDays(practiceDays);
  const stored = wasDaily ? goal.practiceDays : null;
  if (goal && String(days) === String(normalizePracticeDays(stored))) return stored ? [...stored] : null;
  return days ?? [];
}
