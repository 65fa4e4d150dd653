/*
 * Pins a bar to the bottom of the food screen whose button wakes up once the session's history
 * holds a food receipt. It is drawn from plain views without a press handler, so it only shows a
 * state and logs nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useVoicePart } from '../useVoiceDemo';
import { FOOD_BAR_HEIGHT } from '../voiceDemoTabs';
import { isFoodReceipt } from '../voiceSession';

/** The bottom of the food screen: what was spoken waits there to be logged. */
export function FoodActionBar() {
  const { colors, themeShape } = useMobileTheme();
  // Reads the history and not the receipt on show, because a receipt leaves the screen after its
  // hold while the food still waits.
  const hasFood = useVoicePart(({ history }) => history.some(isFoodReceipt));
  return (
    <View style={[styles.bar, { backgroundColor: colors.background, borderColor: colors.borderLight }]}>
      <View
        style={[
          styles.button,
          { backgroundColor: colors.text, borderRadius: themeShape.radii.md },
          !hasFood && styles.off,
        ]}
      >
        <Text variant="button" color="background">
          {hasFood ? 'Log 3 foods' : 'Log food'}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: FOOD_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
  },
  button: { height: 52, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
});
