import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { getWidgetSurfaceStyle } from '@corvanta/shared/src/share-cards/widgets/widgetSurface';
import { StyleSheet, View } from 'react-native';
import { WIDGET_COMPONENTS } from './components/widgetComponents';
import { TextWidget } from './TextWidget';

interface WidgetContentProps {
  template: VaviWidgetTemplate;
  config: VaviWidgetConfig;
  /** On-screen points for each unit of the card, times the sticker's own scale. */
  scale: number;
  /** Hears how high it stands. A text of many lines is higher than its template. */
  onHeight?: (height: number) => void;
}

/** A sticker on its surface, as large as its template says. It is drawn for the card in the `VaviCardContext`. */
export function WidgetContent({ template, config, scale, onHeight }: WidgetContentProps) {
  const { width, height } = template.defaultRect;
  const surface = getWidgetSurfaceStyle(template, scale, config, StyleSheet.hairlineWidth);
  const Component = template.kind === 'component' ? WIDGET_COMPONENTS[template.componentId] : undefined;
  return (
    <View style={[styles.middle, { width: width * scale, height: height * scale }]}>
      <View
        onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))}
        style={[styles.surface, surface]}
      >
        {template.kind === 'text' && <TextWidget template={template} config={config} scale={scale} />}
        {Component && <Component template={template} config={config} scale={scale} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { justifyContent: 'center' },
  surface: { justifyContent: 'center' },
});
