import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { raisedShadow } from '../kit/raisedShadow';
import { PressTarget, type PressTargetProps } from '../press/PressTarget';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { DayRing, type DayRingValue } from './DayRing';

interface DayPillProps extends Omit<PressTargetProps, 'style' | 'children' | 'haptic'> {
  day: string;
  isSelected: boolean;
  isToday?: boolean | undefined;
  /** It is still to come, or nothing can be done on it. */
  isQuiet?: boolean | undefined;
  /** What the selected day is filled with, in place of the theme's own. */
  accent?: string | undefined;
  shadow?: boolean | undefined;
  ring?: DayRingValue | undefined;
  /** Tells that there is something on this day. A strip either has dots or none. */
  hasDot?: boolean | undefined;
}

/** A day to pick: its initial above its number. All strips of days are made of it. */
export function DayPill({
  day,
  isSelected,
  isToday = false,
  isQuiet = false,
  accent,
  shadow = false,
  ring,
  hasDot,
  ...press
}: DayPillProps) {
  const { colors, isDark } = useMobileTheme();
  const { language } = useLocalization();
  const date = parseYmd(day);
  const fill = accent ?? colors.primaryButton;
  const ink = isSelected ? getContrastingTextColor(fill) : isQuiet ? colors.textTertiary : colors.text;
  return (
    <PressTarget
      {...press}
      haptic="selection"
      style={[
        styles.day,
        isSelected && { backgroundColor: fill },
        isSelected && shadow && raisedShadow(colors.shadow, isDark),
        press.disabled && styles.off,
      ]}
    >
      <Text variant="tabLabel" color={isSelected ? ink : 'textTertiary'} maxFontSizeMultiplier={1.3}>
        {formatDate(date, language, { weekday: 'narrow' })}
      </Text>
      <View style={[styles.number, hasDot !== undefined && styles.overDot]}>
        {ring && <DayRing {...ring} />}
        <Text
          variant="label"
          color={isToday && !isSelected ? 'primaryText' : ink}
          maxFontSizeMultiplier={1.3}
          style={styles.digits}
        >
          {date.getDate()}
        </Text>
      </View>
      {hasDot !== undefined && (
        <View style={[styles.dot, hasDot && { backgroundColor: isSelected ? ink : fill }]} />
      )}
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  day: {
    width: 44,
    flexShrink: 1,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 22,
  },
  off: { opacity: 0.45 },
  number: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  overDot: { height: 24 },
  digits: { fontVariant: ['tabular-nums'] },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
