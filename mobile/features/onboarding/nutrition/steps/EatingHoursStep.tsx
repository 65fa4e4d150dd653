import { hoursBetween } from '@corvanta/shared/src/food/nutrition/fasting/fastingPlans';
import { StyleSheet, View } from 'react-native';
import { TimeWheelPicker } from '#/components/pickers/TimeWheelPicker';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GlassPanel } from './GlassPanel';
import type { StepContext } from './stepContext';

export function EatingHoursStep({ a, update }: StepContext) {
  const { t } = useLocalization();
  const hours = hoursBetween(a.eatStartHour * 60 + a.eatStartMin, a.eatEndHour * 60 + a.eatEndMin);
  return (
    <View style={styles.step}>
      <GlassPanel>
        <Text variant="label">{t('First meal')}</Text>
        <TimeWheelPicker
          compact
          hours={a.eatStartHour}
          minutes={a.eatStartMin}
          onHoursChange={(eatStartHour) => update({ eatStartHour })}
          onMinutesChange={(eatStartMin) => update({ eatStartMin })}
        />
      </GlassPanel>
      <GlassPanel>
        <Text variant="label">{t('Last meal')}</Text>
        <TimeWheelPicker
          compact
          hours={a.eatEndHour}
          minutes={a.eatEndMin}
          onHoursChange={(eatEndHour) => update({ eatEndHour })}
          onMinutesChange={(eatEndMin) => update({ eatEndMin })}
        />
      </GlassPanel>
      <Text color="textSecondary" align="center" accessibilityLiveRegion="polite">
        {t('{eat} h to eat, {fast} h without food', {
          eat: Number(hours.toFixed(1)),
          fast: Number((24 - hours).toFixed(1)),
        })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: spacing.md } });
