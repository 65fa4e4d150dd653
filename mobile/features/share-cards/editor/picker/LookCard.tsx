import { COLLAGE_MAX_PHOTOS } from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { STUDIO } from '../../chrome/studioColors';
import { StudioText } from '../../chrome/StudioText';
import { CollageTileArt } from './CollageTileArt';

interface LookCardProps {
  preset: VaviPreset;
  width: number;
  isCurrent: boolean;
  hasName: boolean;
  onPress: () => void;
}

export const LOOK_CARD_RATIO = 16 / 9;

export function LookCard({ preset, width, isCurrent, hasName, onPress }: LookCardProps) {
  const { t } = useLocalization();
  const { name, thumbnail } = preset;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t(name)}
      accessibilityState={{ selected: isCurrent }}
      haptic="light"
      scaleTo={0.97}
      onPress={onPress}
      style={{ width }}
    >
      <View style={[styles.picture, { height: width * LOOK_CARD_RATIO }, isCurrent && styles.current]}>
        {thumbnail === undefined ? (
          <View style={styles.collage}>
            <CollageTileArt />
            <StudioText variant="bodyLarge" face="heavy" align="center">
              {t(name)}
            </StudioText>
            <StudioText color={STUDIO.textDim} align="center">
              {t('Up to {count} photos', { count: COLLAGE_MAX_PHOTOS })}
            </StudioText>
          </View>
        ) : (
          <Image
            source={thumbnail}
            contentFit="cover"
            cachePolicy="memory-disk"
            transition={160}
            style={StyleSheet.absoluteFill}
          />
        )}
        {isCurrent && (
          <View style={styles.badge}>
            <Icon name="checkmark" size={16} color={STUDIO.activeText} />
          </View>
        )}
      </View>
      {hasName && (
        <StudioText align="center" numberOfLines={1} style={styles.name}>
          {t(name)}
        </StudioText>
      )}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: borderRadius.xl, overflow: 'hidden', backgroundColor: '#141418' },
  current: { borderWidth: 3, borderColor: STUDIO.active },
  collage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs, padding: spacing.md },
  badge: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: STUDIO.active,
  },
  name: { marginTop: spacing.sm },
});
