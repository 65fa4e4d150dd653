import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useLocalActiveTargetState } from '../diary/useLocalNutrition';
import { NutritionGoalsEditor } from './NutritionGoalsEditor';

export function GoalsEditorScreen() {
  const { t } = useLocalization();
  const { background, primary } = useThemeColors();
  const goBack = useGoBack();
  const { target, ready } = useLocalActiveTargetState();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Nutrition goals')} />
      {ready && <NutritionGoalsEditor target={target} accent={primary} onSaved={goBack} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
