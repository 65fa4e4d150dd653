import { carryDocumentToLook } from '@corvanta/shared/src/share-cards/carryDocumentToLook';
import { collageDesigns } from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import { collageLayouts, collageSlotId } from '@corvanta/shared/src/share-cards/collages/collageLayouts';
import { type CardLayout, slotIdsOf } from '@corvanta/shared/src/share-cards/layoutCard';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DOCK } from '../../chrome/studioColors';
import { StudioText } from '../../chrome/StudioText';
import type { DocumentEdit } from '../document/useVaviDocument';

interface CollageFlyoutProps {
  look: VaviPreset;
  layout: CardLayout;
  document: VaviDocument;
  edit: DocumentEdit;
}

/** How a collage's photos stand, and how they are framed. */
export function CollageFlyout({ look, layout, document, edit }: CollageFlyoutProps) {
  const { t } = useLocalization();
  const offered = collageLayouts.filter(
    ({ id }) => !look.collageLayouts?.length || look.collageLayouts.includes(id),
  );
  return (
    <View style={styles.flyout}>
      <View accessibilityRole="radiogroup" accessibilityLabel={t('Layout')} style={styles.tiles}>
        {offered.map(({ id, name, slots }) => (
          <PressableScale
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={name}
            accessibilityState={{ checked: id === document.collageLayoutId }}
            onPress={() =>
              id !== document.collageLayoutId &&
              edit((current) =>
                carryDocumentToLook(current, slotIdsOf(layout), {
                  presetId: current.presetId,
                  collageLayoutId: id,
                  collageDesignId: current.collageDesignId,
                  slotIds: slots.map((_, position) => collageSlotId(position)),
                }),
              )
            }
            style={[styles.tile, id === document.collageLayoutId && styles.chosen]}
          >
            <View style={styles.page}>
              {slots.map((slot, index) => (
                <View
                  key={index}
                  style={[
                    styles.slot,
                    {
                      left: slot.x * SCALE,
                      top: slot.y * SCALE,
                      width: slot.width * SCALE,
                      height: slot.height * SCALE,
                    },
                  ]}
                >
                  <View style={styles.photo} />
                </View>
              ))}
            </View>
          </PressableScale>
        ))}
      </View>
      <View accessibilityRole="radiogroup" accessibilityLabel={t('Frame')} style={styles.tiles}>
        {collageDesigns.map(({ id, name, backgroundColor, borderRadius: corner }) => {
          const isChosen = id === document.collageDesignId;
          return (
            <PressableScale
              key={id}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              onPress={() => !isChosen && edit((current) => ({ ...current, collageDesignId: id }))}
              style={[styles.design, isChosen && styles.chosen]}
            >
              <View style={[styles.ground, { backgroundColor }]}>
                <View style={[styles.inFrame, { borderRadius: corner / 8 }]} />
              </View>
              <StudioText variant="tabLabel" numberOfLines={2} style={styles.name}>
                {t(name)}
              </StudioText>
            </PressableScale>
          );
        })}
      </View>
    </View>
  );
}

/** A layout's small picture beside its own size. */
const SCALE = 0.028;

const styles = StyleSheet.create({
  flyout: { width: 236, padding: spacing.md, gap: spacing.md },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    width: 47,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.md,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: DOCK.chipBg,
  },
  chosen: { borderColor: DOCK.activeBorder },
  page: { width: 1080 * SCALE, height: 1920 * SCALE },
  slot: { position: 'absolute', padding: 0.75 },
  photo: { flex: 1, borderRadius: 2, backgroundColor: DOCK.textDim },
  design: {
    width: 102,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: 6,
    borderRadius: borderRadius.md,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: DOCK.chipBg,
  },
  ground: { width: 28, height: 32, borderRadius: 6, padding: 4 },
  inFrame: { flex: 1, backgroundColor: '#8e8e99' },
  name: { flex: 1 },
});
