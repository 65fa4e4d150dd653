import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { BEST_FIT_MIN_SCORE } from '@corvanta/shared/src/food/restaurants/mealFit';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

const GREAT_SCORE = 85;

interface FitScoreRingProps {
  /** From 0 to 100. */
  score: number;
  size?: number | undefined;
}

/** How well a dish fits what is left of the day. */
export function FitScoreRing({ score, size = 38 }: FitScoreRingProps) {
  const { t } = useLocalization();
  const { success, warning, textTertiary } = useThemeColors();
  const color = score >= GREAT_SCORE ? success : score >= BEST_FIT_MIN_SCORE ? warning : textTertiary;
  return (
    <View {...drawingOf(t('Fits {score} of 100', { score }))}>
      <ProgressRing
        size={size}
        stroke={3}
        progress={score / 100}
        color={color}
        trackColor={colorWithOpacity(color, 0.16)}
      >
        <Text variant="labelSmall" color={color} style={styles.score}>
          {score}
        </Text>
      </ProgressRing>
    </View>
  );
}

const styles = StyleSheet.create({ score: { fontWeight: '700', fontVariant: ['tabular-nums'] } });
