import type { VaviPhotoLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StudioText } from '../chrome/StudioText';

interface SlotPlaceholderProps {
  align: VaviPhotoLayer['placeholderAlign'];
  label: string | undefined;
  /** The slot's width, in points. */
  width: number;
}

const JUSTIFY = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const;
const WIDE = 110;

/** Asks for a photo where there is none yet. */
export function SlotPlaceholder({ align = 'center', label, width }: SlotPlaceholderProps) {
  const { t } = useLocalization();
  return (
    <View testID="photo-wanted" style={[styles.place, { justifyContent: JUSTIFY[align] }]}>
      <View style={styles.pill}>
        <Icon name="camera" size={18} color="#FFFFFF" />
        {width > WIDE && (
          <StudioText variant="caption" face="strong">
            {label ?? t('Add a photo')}
          </StudioText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', padding: spacing.md, pointerEvents: 'none' },
  pill: {
    height: 34,
    minWidth: 34,
    paddingHorizontal: spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: borderRadius.full,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
