import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';

interface CheckControlProps {
  done: boolean;
  accent: string;
  compact?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  onToggle: () => void;
}

/** By then a tick has been kept, or it goes again. */
const KEPT_MS = 1000;

/** A box to tick. It shows the tick at once, whatever is still being stored. */
export function CheckControl({
  done: isKept,
  accent,
  compact = false,
  accessibilityLabel,
  onToggle,
}: CheckControlProps) {
  const { textTertiary } = useThemeColors();
  const size = compact ? 26 : 34;
  const [pressed, setPressed] = useState<boolean | null>(null);
  const done = pressed ?? isKept;
  useEffect(() => {
    if (pressed === null) return;
    const timer = setTimeout(() => setPressed(null), KEPT_MS);
    return () => clearTimeout(timer);
  }, [pressed]);
  const press = () => {
    setPressed(!done);
    onToggle();
  };
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: done }}
      {...(accessibilityLabel && { accessibilityLabel })}
      haptic="light"
      hitSlop={(44 - size) / 2}
      onPress={press}
    >
      <View
        style={[
          styles.box,
          {
            width: size,
            height: size,
            borderRadius: size * 0.3,
            borderColor: done ? accent : textTertiary,
            backgroundColor: done ? accent : 'transparent',
          },
        ]}
      >
        {done && <Icon name="checkmark-sharp" size={size * 0.66} color={getContrastingTextColor(accent)} />}
      </View>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
});
