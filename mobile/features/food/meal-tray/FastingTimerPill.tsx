import { computeFastingState, formatCountdown } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useFastingConfig } from '../diary/useFastingConfig';
import { FastingSheet } from '../targets/FastingSheet';

interface FastingTimerPillProps {
  accent: string;
  /** Where a title stands beside it, the time alone has to do. */
  isShort?: boolean;
}

/** Whether the person eats or fasts at the moment, and for how much longer. A press tells more. */
export function FastingTimerPill({ accent, isShort = false }: FastingTimerPillProps) {
  const { t } = useLocalization();
  const { card, borderLight } = useThemeColors();
  const config = useFastingConfig();
  const now = useNow(1000);
  const [isOpen, setOpen] = useState(false);
  if (!config) return null;
  const { phase, secondsRemaining } = computeFastingState(config.eatStartMinutes, config.eatEndMinutes, now);
  const left = formatCountdown(secondsRemaining);
  const isEating = phase === 'eating';
  const text = isEating ? t('{time} left to eat', { time: left }) : t('{time} left to fast', { time: left });
  return (
    <>
      <ThemedPillButton
        accessibilityLabel={text}
        haptic="selection"
        onPress={() => setOpen(true)}
        style={[styles.pill, { backgroundColor: card, borderColor: borderLight }]}
        contentStyle={styles.content}
      >
        <Icon name={isEating ? 'restaurant' : 'moon'} size={14} color={accent} />
        <Text variant="labelSmall" style={styles.digits}>
          {isShort ? left : text}
        </Text>
      </ThemedPillButton>
      <FastingSheet visible={isOpen} onClose={() => setOpen(false)} accent={accent} />
    </>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', borderWidth: 1, paddingHorizontal: spacing.md, paddingVertical: 6 },
  content: { gap: 6 },
  digits: { fontVariant: ['tabular-nums'] },
});
