import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { secondOfDay } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { type EatingWindow, openStretches } from '@corvanta/shared/src/goals/today/eatingWindow';
import type { TodayFood } from '@corvanta/shared/src/goals/today/todayFood';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

const { accent } = getWorkspaceMeta('nutrition');

interface TodayFoodCardProps {
  food: TodayFood;
  onPress: () => void;
}

/** How long somebody's fast still runs, or how much is left for them to eat. A day without either shows nothing. */
export function TodayFoodCard({ food, onPress }: TodayFoodCardProps) {
  const { eatingWindow, energyLine } = food;
  if (eatingWindow)
    return <EatingWindowBar window={eatingWindow} energyLine={energyLine} onPress={onPress} />;
  return energyLine && <EnergyBar food={food} onPress={onPress} />;
}

interface EatingWindowBarProps {
  window: EatingWindow;
  energyLine: Phrase | null;
  onPress: () => void;
}

function EatingWindowBar({ window, energyLine, onPress }: EatingWindowBarProps) {
  const { t } = useLocalization();
  const { surface, text } = useThemeColors();
  const now = useNow();
  const { countdown, startLabel, endLabel } = window;
  const status =
    window.phase === 'eating'
      ? t('Eating · {time} left', { time: countdown })
      : t('Fasting · {time} left', { time: countdown });
  const hours = t('Open from {start} to {end}', { start: startLabel, end: endLabel });
  return (
    <Card
      accessibilityLabel={[status, energyLine && t(energyLine), hours].filter(Boolean).join('. ')}
      padding="px-4 py-3"
      onPress={onPress}
      style={styles.card}
    >
      <View style={[styles.line, styles.breaking]}>
        <Icon name={window.phase === 'eating' ? 'restaurant' : 'moon'} size={18} color={accent} />
        <Text variant="number">{countdown}</Text>
        <Text variant="bodySmall" color="textSecondary" style={styles.left}>
          {window.phase === 'eating' ? t('left to eat') : t('left to fast')}
        </Text>
        {energyLine && (
          <Text variant="bodySmall" color="textSecondary">
            {t(energyLine)}
          </Text>
        )}
      </View>
      <View>
        <View style={[styles.track, { backgroundColor: surface }]}>
          {openStretches(window).map(({ from, to }) => (
            <View
              key={from}
              style={[
                styles.stretch,
                { left: `${100 * from}%`, width: `${100 * (to - from)}%`, backgroundColor: accent },
              ]}
            />
          ))}
        </View>
        <View
          style={[styles.now, { left: `${(100 * secondOfDay(now)) / 86_400}%`, backgroundColor: text }]}
        />
      </View>
      <Text variant="caption" color="textTertiary">
        {hours}
      </Text>
    </Card>
  );
}

export function EnergyBar({ food, onPress }: TodayFoodCardProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { energyLine, progress, proteinG, carbG, fatG } = food;
  const line = energyLine ? t(energyLine) : '';
  const macros = [
    { key: 'protein', label: t('{grams} g protein', { grams: Math.round(proteinG) }) },
    { key: 'carbs', label: t('{grams} g carbs', { grams: Math.round(carbG) }) },
    { key: 'fat', label: t('{grams} g fat', { grams: Math.round(fatG) }) },
  ] as const;
  return (
    <Card accessibilityLabel={line} padding="px-4 py-3" onPress={onPress} style={styles.card}>
      <View style={styles.line}>
        <Icon name="restaurant" size={18} color={accent} />
        <Text variant="numberSmall" style={styles.status}>
          {line}
        </Text>
        <Icon name="chevron-forward" size={18} color="textTertiary" />
      </View>
      {progress !== null && (
        <View style={[styles.track, { backgroundColor: surface }]}>
          <View style={[styles.stretch, { width: `${100 * progress}%`, backgroundColor: accent }]} />
        </View>
      )}
      {proteinG + carbG + fatG > 0 && (
        <View style={styles.macros}>
          {macros.map(({ key, label }) => (
            <View key={key} style={styles.macro}>
              <View style={[styles.dot, { backgroundColor: MACRO_COLORS[key] }]} />
              <Text variant="caption" color="textSecondary">
                {label}
              </Text>
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  breaking: { flexWrap: 'wrap', rowGap: 0 },
  status: { flex: 1 },
  left: { flexGrow: 1 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  stretch: { position: 'absolute', top: 0, bottom: 0, borderRadius: 3 },
  now: { position: 'absolute', top: -3, width: 2, height: 12, borderRadius: 1 },
  macros: { flexDirection: 'row', gap: spacing.md },
  macro: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
