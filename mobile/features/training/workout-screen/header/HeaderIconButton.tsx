import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Icon, type IconName } from '#/components/type/Icon';

interface HeaderIconButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  colors: ThemeColors;
}

export const HeaderIconButton = ({ icon, label, onPress, colors }: HeaderIconButtonProps) => (
  <IconHitboxButton
    accessibilityLabel={label}
    hitSlop={8}
    onPress={onPress}
    style={[styles.button, { backgroundColor: colors.surface, borderColor: colors.borderLight }]}
  >
    <Icon name={icon} size={19} />
  </IconHitboxButton>
);

const styles = StyleSheet.create({ button: { width: 40, height: 40, borderRadius: 20, borderWidth: 1 } });
