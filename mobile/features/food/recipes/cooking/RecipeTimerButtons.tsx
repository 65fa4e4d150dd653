import { dishName } from '@corvanta/shared/src/localization/phrase';
import { parseRecipeDurations, type RecipeDuration } from '@corvanta/shared/src/food/meals/recipeDurations';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type RecipeTimer, recipeTimers, startRecipeTimer, stopRecipeTimer } from './recipeTimers';

interface RecipeTimerButtonsProps {
  recipe: Recipe;
  /** The step's place among the instructions. */
  step: number;
  text: string;
}

/** A timer for each time that a step names. */
export function RecipeTimerButtons({ recipe, step, text }: RecipeTimerButtonsProps) {
  const durations = parseRecipeDurations(text);
  if (durations.length === 0) return null;
  return (
    <View style={styles.row}>
      {durations.map((duration, place) => (
        <TimerButton
          key={`${place} ${duration.label}`}
          recipe={recipe}
          duration={duration}
          timerKey={`${recipe.recipeId ?? ''}/${step}/${place}`}
        />
      ))}
    </View>
  );
}

interface TimerButtonProps {
  recipe: Recipe;
  duration: RecipeDuration;
  timerKey: string;
}

function TimerButton({ recipe, duration: { label, seconds }, timerKey }: TimerButtonProps) {
  const { t } = useLocalization();
  const running = useStorePart(recipeTimers, (timers) => timers.find(({ key }) => key === timerKey));
  if (running) return <RunningTimer timer={running} />;
  const start = () =>
    startRecipeTimer(
      {
        key: timerKey,
        recipeId: recipe.recipeId ?? '',
        recipeName: recipe.name ? t(dishName(recipe.name)) : '',
        label,
        endsAtMs: Date.now() + seconds * 1000,
      },
      t('Time’s up: {time}', { time: label }),
    );
  return (
    <Chip
      icon="timer-outline"
      label={label}
      accessibilityLabel={t('Start a timer: {time}', { time: label })}
      onPress={start}
    />
  );
}

/** Counts down. A press stops it. */
export function RunningTimer({ timer }: { timer: RecipeTimer }) {
  const { t } = useLocalization();
  const now = useNow(250).getTime();
  const left = Math.max(0, Math.ceil((timer.endsAtMs - now) / 1000));
  return (
    <Chip
      active
      icon="close"
      label={clockText(left)}
      accessibilityLabel={t('Stop the timer: {time}', { time: timer.label })}
      onPress={() => stopRecipeTimer(timer)}
    />
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
