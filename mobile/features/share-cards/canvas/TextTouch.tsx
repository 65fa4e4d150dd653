import type { VaviTextLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { PressTarget } from '#/components/press/PressTarget';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TextTouchProps {
  layer: VaviTextLayer;
  scale: number;
  onEdit: (layerId: string) => void;
}

/** Takes the touches of a text that may be written over: the look itself takes none. */
export function TextTouch({ layer: { id, rect, rotation }, scale, onEdit }: TextTouchProps) {
  const { t } = useLocalization();
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={t('Edit text')}
      haptic="selection"
      onPress={() => onEdit(id)}
      style={{
        position: 'absolute',
        left: rect.x * scale,
        top: rect.y * scale,
        width: rect.width * scale,
        height: rect.height * scale,
        transform: [{ rotate: `${rotation ?? 0}deg` }],
      }}
    />
  );
}
