import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon, type IconName } from '#/components/type/Icon';

interface AdjustButtonProps {
  icon: IconName;
  label: string;
  visible: boolean;
  onPress: () => void;
}

/** A small correction beside the count. Hidden, it keeps its room. */
export const AdjustButton = ({ icon, label, visible, onPress }: AdjustButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic="none"
    hitSlop={12}
    disabled={!visible}
    onPress={onPress}
    style={[styles.button, !visible && styles.hidden]}
  >
    <Icon name={icon} size={20} color="rgba(255, 255, 255, 0.85)" />
  </PressableScale>
);

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  hidden: { opacity: 0 },
});
