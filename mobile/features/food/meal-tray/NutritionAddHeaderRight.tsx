import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useFastingConfig } from '../diary/useFastingConfig';
import { FastingTimerPill } from './FastingTimerPill';
import { MealTrayHeaderButton } from './MealTrayHeaderButton';

/** People with an eating window see how long it lasts. They open the tray by its bar. */
export function NutritionAddHeaderRight({ accent }: { accent: string }) {
  const isFasting = useFastingConfig()?.enabled;
  return (
    <View style={styles.place}>
      {isFasting ? <FastingTimerPill isShort accent={accent} /> : <MealTrayHeaderButton accent={accent} />}
    </View>
  );
}

// The header leaves an icon's room at its end. A pill ends with the page's content.
const styles = StyleSheet.create({
  place: { justifyContent: 'center', marginLeft: spacing.sm, marginRight: spacing.md },
});
