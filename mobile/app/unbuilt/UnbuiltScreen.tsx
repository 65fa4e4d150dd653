import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { Unbuilt } from '#/shell/chrome/Unbuilt';

interface UnbuiltScreenProps {
  title: Phrase;
  line: Phrase;
  icon: IconName;
}

/** A screen of its own that is still to come. */
export function UnbuiltScreen({ title, line, icon }: UnbuiltScreenProps) {
  const { t } = useLocalization();
  const { background, primary } = useThemeColors();
  const navigation = useRootStackNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
    // A link may have opened this screen, with none behind it.
    else navigation.navigate('MainTabs', { screen: 'WorkoutTab' });
  };
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t(title)} onBack={goBack} />
      <Unbuilt line={line} accent={primary} icon={<Icon name={icon} size={44} color={primary} />} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
