import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon, type IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { MAP_CHROME } from './mapChrome';

interface TopChipProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A round button over the map. */
export const TopChip = ({ icon, label, onPress, style }: TopChipProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.chip, style]}
  >
    <Icon name={icon} size={22} color={MAP_CHROME.ink} />
  </PressableScale>
);

interface CloseChipProps {
  top: number;
  label: string;
  onPress: () => void;
  icon?: IconName;
}

export const CloseChip = ({ top, icon = 'chevron-down', ...props }: CloseChipProps) => (
  <TopChip {...props} icon={icon} style={[styles.close, { top }]} />
);

const styles = StyleSheet.create({
  chip: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: MAP_CHROME.glassBorder,
    backgroundColor: MAP_CHROME.glass,
  },
  close: { position: 'absolute', left: spacing.lg },
});
