import type { VaviPhotoLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StudioText } from '../chrome/StudioText';

interface SlotPlaceholderProps {
  align: VaviPhotoLayer['placeholderAlign'];
  label: string | undefined;
  /** Of the slot, in points. */
  width: number;
  height: number;
}

const JUSTIFY = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const;

/** Asks for a photo where there is none yet. */
export function SlotPlaceholder({ align = 'center', label, width, height }: SlotPlaceholderProps) {
  const { t } = useLocalization();
  return (
    <View style={[styles.place, { justifyContent: JUSTIFY[align] }]}>
      <View style={styles.disc}>
        <Icon name="camera" size={22} color="#FFFFFF" />
      </View>
      {width > 110 && height > 110 && (
        <StudioText face="strong" align="center" style={styles.label}>
          {label ?? t('Add a photo')}
        </StudioText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    pointerEvents: 'none',
  },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.32)',
  },
  label: { textShadowColor: 'rgba(0,0,0,0.4)', textShadowRadius: 6 },
});
