import { Image, Text, View, type ViewStyle } from 'react-native';
import type { BoxElement, Length, WidgetElement } from './widgetElements';
import type { WidgetPreviewProps } from './WidgetPreviewProps';

/** Draws a widget as the phone's home screen would. */
export const WidgetPreview = ({ width, height, draw }: WidgetPreviewProps) => (
  <View style={{ width, height, overflow: 'hidden' }}>{toView(draw(width, height))}</View>
);

const toSize = (length: Length) => (length === 'fill' ? '100%' : length);
const PLACES = { start: 'flex-start', center: 'center', end: 'flex-end' } as const;
/** The phone's own letters are as wide as these. */
const FONTS = { 400: 'Inter-Regular', 600: 'Inter-SemiBold', 700: 'Inter-Bold', 900: 'Inter-ExtraBold' };

function toView(element: WidgetElement, key = 0) {
  switch (element.kind) {
    case 'row':
    case 'column': {
      const { label } = element.style;
      return (
        <View key={key} {...(label && { role: 'img', 'aria-label': label })} style={toViewStyle(element)}>
          {element.children.map(toView)}
        </View>
      );
    }
    case 'layers':
      return (
        <View key={key} style={{ width: toSize(element.width), height: toSize(element.height) }}>
          {element.children.map((layer, place) => (
            // eslint-disable-next-line react/no-array-index-key
            <View key={place} style={LAYER}>
              {toView(layer)}
            </View>
          ))}
        </View>
      );
    case 'text': {
      const { size, color, weight = '400', align, lines = 1 } = element.style;
      return (
        <Text
          key={key}
          numberOfLines={lines}
          style={{
            fontFamily: FONTS[weight],
            fontSize: size,
            lineHeight: Math.round(size * 1.17),
            color,
            maxWidth: '100%',
            ...(align && { textAlign: align }),
          }}
        >
          {element.text}
        </Text>
      );
    }
    case 'picture': {
      const { address: uri, size } = element;
      return (
        <Image key={key} source={{ uri }} style={{ width: size, height: size, borderRadius: size / 2 }} />
      );
    }
    case 'drawing': {
      const { svg, width, height } = element;
      const uri = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      return <Image key={key} source={{ uri }} style={{ width, height }} />;
    }
  }
}

const LAYER: ViewStyle = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 };

function toViewStyle({ kind, style }: BoxElement): ViewStyle {
  const { width, height, grows, gap, along = 'start', across = 'start', above, radius, border } = style;
  const { padding, paddingAcross, background } = style;
  return {
    flexDirection: kind,
    justifyContent: PLACES[along],
    alignItems: PLACES[across],
    ...(width !== undefined && { width: toSize(width) }),
    ...(height !== undefined && { height: toSize(height) }),
    ...(grows && { flexGrow: grows, flexShrink: 1, flexBasis: 0, minWidth: 0, minHeight: 0 }),
    ...(gap && { gap }),
    ...(padding !== undefined && { padding }),
    ...(paddingAcross !== undefined && { paddingHorizontal: paddingAcross }),
    ...(above && { marginTop: above }),
    ...(radius && { borderRadius: radius }),
    ...(border && { borderWidth: border.width, borderColor: border.color }),
    ...(background && { backgroundColor: background }),
  };
}
