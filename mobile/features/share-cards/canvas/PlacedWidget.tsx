import type { VaviWidgetInstance } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { View } from 'react-native';
import { WidgetContent } from '../widgets/WidgetContent';

interface PlacedWidgetProps {
  widget: VaviWidgetInstance;
  template: VaviWidgetTemplate;
  scale: number;
}

/** A sticker that stays where it is. */
export const PlacedWidget = ({ widget, template, scale }: PlacedWidgetProps) => (
  <View
    style={{
      position: 'absolute',
      left: (template.defaultRect.x + widget.offsetX) * scale,
      top: (template.defaultRect.y + widget.offsetY) * scale,
      transform: [{ rotate: `${widget.rotation}deg` }],
    }}
  >
    <WidgetContent template={template} config={widget.config} scale={scale * widget.scale} />
  </View>
);
