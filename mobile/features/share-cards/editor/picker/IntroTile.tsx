import { StyleSheet } from 'react-native';
import { VaviGradientLabel } from '#/components/aura/VaviGradientLabel';
import { PressableScale } from '#/components/press/PressableScale';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { STUDIO } from '../../chrome/studioColors';
import { STUDIO_FONT } from '../../chrome/studioFont';
import { StudioText } from '../../chrome/StudioText';
import { LOOK_CARD_RATIO } from './LookCard';

interface IntroTileProps {
  width: number;
  hasNames: boolean;
  onPress: () => void;
}

/** Says what the looks are for. Pressed, it shows their names. */
export function IntroTile({ width, hasNames, onPress }: IntroTileProps) {
  const { t } = useLocalization();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={hasNames ? t('Hide the names of the looks') : t('Show the names of the looks')}
      onPress={onPress}
      style={[styles.tile, { width, height: width * LOOK_CARD_RATIO }]}
    >
      <VaviGradientLabel label={t('Create\nVavi')} swooshScale={1.7} textStyle={styles.title} />
      <StudioText variant="body" color={STUDIO.textDim}>
        {t('Pick a look, add your photos, and your stats fill in for you.')}
      </StudioText>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: borderRadius.xl, padding: spacing.md, justifyContent: 'center', gap: spacing.xl },
  title: {
    fontSize: 34,
    lineHeight: 38,
    fontFamily: STUDIO_FONT.heavy,
    fontWeight: '800',
    letterSpacing: -0.5,
  },
});
