import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { createContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';

/** True for buttons that lie on a picture. Each has a ground of its own, on which its icon reads whatever is shown. */
export const OnPictureContext = createContext(false);

export function PictureGround() {
  const { background } = useThemeColors();
  return <View style={[styles.ground, { backgroundColor: colorWithOpacity(background, 0.78) }]} />;
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 4, right: 4, bottom: 4, left: 4, borderRadius: 18 },
});
