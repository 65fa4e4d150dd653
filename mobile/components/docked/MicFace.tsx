import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';

interface MicFaceProps {
  size: number;
  /** Somebody is listening. */
  isActive: boolean;
}

/** The microphone as it is drawn, whatever a press on it does. */
export function MicFace({ size, isActive }: MicFaceProps) {
  const { primaryButton, onPrimaryButton } = useThemeColors();
  return (
    <View
      style={[
        styles.face,
        { width: size, height: size, borderRadius: size / 2 },
        isActive && { backgroundColor: primaryButton },
      ]}
    >
      <Icon name="mic" size={size * 0.46} color={isActive ? onPrimaryButton : 'text'} />
    </View>
  );
}

const styles = StyleSheet.create({ face: { alignItems: 'center', justifyContent: 'center' } });
