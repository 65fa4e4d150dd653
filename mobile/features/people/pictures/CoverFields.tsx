import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CoverFieldsProps {
  bannerUri: string | null | undefined;
  /** Shows until there is a banner. */
  ground?: ReactNode;
  onPickBanner: () => unknown;
  /** `COVER_FACE` wide and high. */
  face: ReactNode;
  faceRadius: number;
  onPickFace: () => unknown;
}

export const COVER_FACE = 96;
const RIM = 4;

/** The banner and the face by which a person or a squad is known, each to be chosen anew. */
export function CoverFields({
  bannerUri,
  ground,
  onPickBanner,
  face,
  faceRadius,
  onPickFace,
}: CoverFieldsProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Choose a banner')}
        onPress={() => void onPickBanner()}
        style={[styles.banner, { borderRadius: themeShape.radii.xl, backgroundColor: colors.surface }]}
      >
        {ground}
        {bannerUri && <Image source={bannerUri} contentFit="cover" style={StyleSheet.absoluteFill} />}
        <CameraMark />
      </PressableScale>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Choose a picture')}
        onPress={() => void onPickFace()}
        style={[styles.face, { borderRadius: faceRadius + RIM, backgroundColor: colors.background }]}
      >
        {face}
        <CameraMark isOnRim />
      </PressableScale>
    </View>
  );
}

const CameraMark = ({ isOnRim = false }) => (
  <View style={[styles.camera, isOnRim && styles.onRim]}>
    <Icon name="camera" size={16} color="#ffffff" />
  </View>
);

const styles = StyleSheet.create({
  banner: { height: 132, marginBottom: COVER_FACE / 2, overflow: 'hidden' },
  face: { position: 'absolute', left: spacing.lg, bottom: 0, padding: RIM },
  camera: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#ffffff4d',
    backgroundColor: '#000000b3',
  },
  onRim: { right: -6, bottom: -2 }, // leaves the face free
});
