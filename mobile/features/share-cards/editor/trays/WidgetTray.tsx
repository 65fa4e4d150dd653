import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DOCK, STUDIO } from '../../chrome/studioColors';
import { StudioText } from '../../chrome/StudioText';
import { WidgetPreview } from './WidgetPreview';

interface WidgetTrayProps {
  templates: readonly VaviWidgetTemplate[];
  widgets: VaviDocument['widgets'];
  onPress: (template: VaviWidgetTemplate) => void;
}

const GAP = spacing.md;
/** From this width by height on a sticker takes two columns. */
const WIDE_FROM = 3.2;
const LEAST_HEIGHT = 84;
const MOST_HEIGHT = 168;
/** Around a preview. */
const INSET = 12;

/** Stickers to choose from, with the card's own figures in them. */
export function WidgetTray({ templates, widgets, onPress }: WidgetTrayProps) {
  const { t } = useLocalization();
  const [whole, setWhole] = useState(0);
  const width = whole - 2 * spacing.lg;
  const placed = new Set([...widgets.values()].map(({ templateId }) => templateId));
  const column = (width - GAP) / 2;
  return (
    <View style={styles.tray} onLayout={({ nativeEvent }) => setWhole(nativeEvent.layout.width)}>
      {width > 0 &&
        templates.map((template) => {
          const { defaultRect } = template;
          const ratio = defaultRect.width / defaultRect.height;
          const cardWidth = Math.floor(ratio >= WIDE_FROM ? width : column);
          const height = Math.round(clamp((cardWidth - INSET) / ratio + INSET, LEAST_HEIGHT, MOST_HEIGHT));
          const isPlaced = placed.has(template.id);
          return (
            <PressableScale
              key={template.id}
              accessibilityRole="button"
              accessibilityLabel={t(template.name)}
              accessibilityState={{ selected: isPlaced }}
              haptic="light"
              onPress={() => onPress(template)}
              style={{ width: cardWidth }}
            >
              <View style={[styles.card, { height }, isPlaced && styles.placed]}>
                <WidgetPreview template={template} width={cardWidth} height={height} />
                {isPlaced && (
                  <View style={styles.badge}>
                    <Icon name="checkmark-circle" size={22} color={STUDIO.active} />
                  </View>
                )}
              </View>
              <StudioText variant="caption" color={STUDIO.textDim} align="center" numberOfLines={1}>
                {t(template.name)}
              </StudioText>
            </PressableScale>
          );
        })}
    </View>
  );
}

const styles = StyleSheet.create({
  tray: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: spacing.lg },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginBottom: 6,
    borderRadius: borderRadius.lg,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: DOCK.chipBg,
  },
  placed: { borderColor: STUDIO.active, backgroundColor: 'rgba(255,255,255,0.16)' },
  badge: { position: 'absolute', top: 6, right: 6 },
});
