import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The corners of a set's row. */
export const SET_ROW_RADIUS = 10;

interface SwipeCompleteIndicatorProps {
  progress: SharedValue<number>;
  isCompleted: boolean;
}

/** Behind a row that is moved towards its end: "Done", or "Undo" for a set that is done. */
export function SwipeCompleteIndicator({ progress, isCompleted }: SwipeCompleteIndicatorProps) {
  const { t } = useLocalization();
  const content = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: 0.8 + 0.2 * progress.value }],
  }));
  return (
    <View style={[styles.complete, { backgroundColor: isCompleted ? '#F59E0B' : '#22C55E' }]}>
      <Animated.View style={[styles.label, content]}>
        <Icon name={isCompleted ? 'arrow-undo-outline' : 'checkmark-circle'} size={16} color="#FFFFFF" />
        <Text variant="labelSmall" color="#FFFFFF" maxFontSizeMultiplier={1.2}>
          {isCompleted ? t('Undo') : t('Done', 'completed')}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  complete: {
    flex: 1,
    borderRadius: SET_ROW_RADIUS,
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingLeft: 14,
    paddingRight: 60,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
