import { type RefObject, useEffect } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Image } from '#/components/image/Image';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DOCK } from '../chrome/studioColors';
import { StudioText } from '../chrome/StudioText';
import { WayLine } from '../widgets/WayLine';

export interface PictureSize {
  width: number;
  /** Height by width. */
  shape: number;
}

interface MagicPhotoProps {
  uri: string | null;
  size: PictureSize;
  /** Is drawn over the photo, and sent as a picture of its own. */
  polyline: string | null;
  wayRef: RefObject<HostInstance | null>;
  isWorking: boolean;
  onChoose: () => void;
}

const WAY = { width: 560, height: 400 };

/** The photo of which pictures are made, or the place for it. */
export function MagicPhoto(props: MagicPhotoProps) {
  const { uri, size, polyline, wayRef, isWorking, onChoose } = props;
  const { width, shape } = size;
  const { t } = useLocalization();
  const isStill = useReducedMotion();
  const glow = useSharedValue(1);
  useEffect(() => {
    if (isWorking && !isStill) glow.set(withRepeat(withTiming(0.45, { duration: 1100 }), -1, true));
    else glow.set(1);
    return () => cancelAnimation(glow);
  }, [glow, isStill, isWorking]);
  const breathing = useAnimatedStyle(() => ({ opacity: glow.value }));
  const scale = (width * 0.56) / WAY.width;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={uri ? t('Change the photo') : t('Choose a photo')}
      disabled={isWorking}
      haptic="light"
      onPress={onChoose}
      style={[styles.frame, { width, height: width * shape }, !uri && styles.empty]}
    >
      {uri ? (
        <Animated.View style={[styles.fill, breathing]}>
          <Image source={{ uri }} contentFit="cover" style={styles.fill} />
          {polyline && (
            <View style={styles.way}>
              <View ref={wayRef} collapsable={false}>
                <WayLine
                  polyline={polyline}
                  {...WAY}
                  scale={scale}
                  color="#FFFFFF"
                  strokeWidth={16}
                  hasEnds
                />
              </View>
            </View>
          )}
        </Animated.View>
      ) : (
        <View style={styles.invitation}>
          <Icon name="sparkles" size={34} color="#FFD60A" />
          <StudioText variant="bodyLarge" face="strong">
            {t('Choose a photo')}
          </StudioText>
          <StudioText color={DOCK.textDim} style={styles.hint}>
            {t('Faces and daylight work best.')}
          </StudioText>
        </View>
      )}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: borderRadius['2xl'], overflow: 'hidden' },
  empty: {
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.frameBg,
  },
  fill: { flex: 1 },
  way: { position: 'absolute', alignSelf: 'center', bottom: spacing.xl },
  invitation: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  hint: { textAlign: 'center' },
});
