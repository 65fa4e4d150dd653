import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Unbuilt } from './Unbuilt';

interface UnbuiltScreenProps {
  title: string;
  line: string;
  icon: IconName;
}

/** A screen of its own that is still to come. */
export function UnbuiltScreen({ title, line, icon }: UnbuiltScreenProps) {
  const { t } = useLocalization();
  const { background, primary } = useThemeColors();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t(title)} />
      <Unbuilt line={line} accent={primary} icon={<Icon name={icon} size={44} color={primary} />} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
