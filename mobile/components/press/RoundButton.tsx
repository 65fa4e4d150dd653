/*
 * Draws a circular icon button on top of `PressableScale`, with all its measures taken from
 * `size`: 100 gives a radius of 50 and an icon of 42. The label is needed because the button shows
 * no text.
 */
import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '../type/Icon';
import { PressableScale } from './PressableScale';

interface RoundButtonProps {
  icon: IconName;
  label: string;
  size: number;
  fill: string;
  ink: string;
  onPress: () => void;
}

/** A player's control, large enough to be hit from the floor. */
export const RoundButton = ({ icon, label, size, fill, ink, onPress }: RoundButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic="medium"
    onPress={onPress}
    style={[styles.round, { width: size, height: size, borderRadius: size / 2, backgroundColor: fill }]}
  >
    <Icon name={icon} size={size * 0.42} color={ink} />
  </PressableScale>
);

const styles = StyleSheet.create({ round: { alignItems: 'center', justifyContent: 'center' } });
