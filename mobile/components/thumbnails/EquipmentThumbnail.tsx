import { getEquipmentGroupCode } from '@corvanta/shared/src/training/equipment/equipment';
import { Image } from '../image/Image';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { EquipmentGlyph } from './EquipmentGlyph';
import {
  getEquipmentGroupThumbnailSource,
  getEquipmentThumbnailSource,
  toDarkPicture,
} from './equipmentPictures';

interface EquipmentThumbnailProps {
  equipmentCode?: string | undefined;
  /** Shows a whole group of equipment instead of a single piece. */
  equipmentGroupCode?: string | undefined;
  size?: number | undefined;
  /** The size of the glyph that replaces a missing picture. */
  iconSize?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The picture of a piece of equipment, or of a kind. Its name stands beside it, so screen readers skip it. */
export const EquipmentThumbnail = memo(function EquipmentThumbnail({
  equipmentCode = '',
  equipmentGroupCode,
  size = 44,
  iconSize = Math.round(size * 0.6),
  style,
}: EquipmentThumbnailProps) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const picture = equipmentGroupCode
    ? getEquipmentGroupThumbnailSource({ equipmentGroupCode })
    : getEquipmentThumbnailSource({ equipmentCode });
  const borderRadius = Math.min(themeShape.radii.md, size / 4);
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        { width: size, height: size, borderRadius, backgroundColor: colors.surface },
        style,
      ]}
    >
      {picture ? (
        <Image
          source={isDark ? toDarkPicture(picture) : picture}
          contentFit="contain"
          cachePolicy="memory-disk"
          style={styles.picture}
        />
      ) : (
        <EquipmentGlyph
          equipmentGroupCode={equipmentGroupCode ?? getEquipmentGroupCode(equipmentCode)}
          size={iconSize}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
