import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { FoodFixPanel } from './FoodFixPanel';

/** Describes a food once from its label. From then on it is found by its name and its barcode. */
export function CustomFoodScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { name, gtin, food, mode = 'add' } = useRootRouteParams<'NutritionCustomFood'>() ?? {};
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={food ? t('Correct this food') : t('New food')} />
      <FoodFixPanel
        food={food}
        name={name}
        gtin={gtin ?? food?.gtin ?? null}
        onFood={(found, source) =>
          navigation.replace('NutritionFoodDetail', {
            food: found,
            mode,
            loggedVia: gtin && source === 'entered' ? 'BARCODE' : undefined,
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
