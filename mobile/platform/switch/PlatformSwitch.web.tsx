import { Pressable, type SwitchProps, View } from 'react-native';
import { pressProps } from '../touch/pressProps';

/** React Native's own switch for browsers copies an old Android; this one looks and reads like a phone's. */
export function PlatformSwitch({
  value = false,
  onValueChange,
  disabled = false,
  trackColor,
  thumbColor,
  accessibilityLabel,
  testID,
  style,
}: SwitchProps) {
  return (
    <Pressable
      {...pressProps('switch')}
      role="switch"
      aria-checked={Boolean(value)}
      disabled={Boolean(disabled)}
      {...(accessibilityLabel && { accessibilityLabel })}
      {...(testID && { testID })}
      onPress={() => void onValueChange?.(!value)}
      style={[TARGET, Boolean(disabled) && { opacity: 0.45 }, style]}
    >
      <View style={[TRACK, { backgroundColor: (value ? trackColor?.true : trackColor?.false) ?? 'grey' }]}>
        <View style={[THUMB, { backgroundColor: thumbColor, transform: [{ translateX: value ? 20 : 0 }] }]} />
      </View>
    </Pressable>
  );
}

const MOTION: object = { transitionProperty: 'transform, background-color', transitionDuration: '160ms' };
const TARGET = { minHeight: 44, justifyContent: 'center' } as const;
const TRACK = { width: 48, height: 28, borderRadius: 14, padding: 2, ...MOTION };
const THUMB = { width: 24, height: 24, borderRadius: 12, boxShadow: '0 1px 3px #0000004d', ...MOTION };
