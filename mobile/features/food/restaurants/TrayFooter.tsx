/*
 * Keeps the meal tray's bar and sheet at the foot of a screen. Both get the same `leave`, so
 * logging from either ends in the same place.
 */
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MealTrayBar } from '../meal-tray/MealTrayBar';
import { MealTraySheet } from '../meal-tray/MealTraySheet';

/** The meal so far. Once it is logged, whoever gathered it is back where they began. */
export function TrayFooter() {
  const navigation = useRootStackNavigation();
  const leave = () => {
    const { routes, index } = navigation.getState();
    const first = routes.findIndex(({ name }) => name === 'NutritionAdd');
    // The add screen is popped too: with it at 1 and the current screen at 3, 3 - 1 + 1 = 3
    // screens go. Without it in the stack, only one does.
    navigation.pop(first < 0 ? 1 : index - first + 1);
  };
  return (
    <>
      <KeyboardStickyFooter>
        <View style={styles.footer}>
          <MealTrayBar onLogged={leave} />
        </View>
      </KeyboardStickyFooter>
      <MealTraySheet onLogged={leave} />
    </>
  );
}

const styles = StyleSheet.create({ footer: { ...pageColumn, paddingVertical: spacing.sm } });
