import { createElement, type JSX } from 'react';
import {
  type ClickActionProps,
  type FlexWidgetStyle,
  type HexColor,
  FlexWidget,
  ImageWidget,
  OverlapWidget,
  SvgWidget,
  TextWidget,
} from 'react-native-android-widget';
import type { BoxElement, BoxStyle, Length, WidgetElement } from './widgetElements';

/** The kit takes no others: an `rgb(…)` would come out white. */
const toColor = (color: string) => color as HexColor;
const toSize = (length: Length) => (length === 'fill' ? ('match_parent' as const) : length);
const PLACES = { start: 'flex-start', center: 'center', end: 'flex-end' } as const;

/** Hands a widget to the kit that draws on Android's home screen. */
export function toKitElement(element: WidgetElement, within?: BoxElement['kind']): JSX.Element {
  switch (element.kind) {
    case 'row':
    case 'column':
      return toBox(element, within);
    case 'layers': {
      const { width, height, children } = element;
      const style = { width: toSize(width), height: toSize(height) };
      return createElement(OverlapWidget, { style }, ...children.map((child) => toKitElement(child)));
    }
    case 'text': {
      const { size, color, weight, align, lines = 1 } = element.style;
      return (
        <TextWidget
          text={element.text}
          maxLines={lines}
          truncate="END"
          // Widgets have no room for letters that grow, and don't scroll.
          allowFontScaling={false}
          style={{
            fontSize: size,
            color: toColor(color),
            ...(weight && { fontWeight: weight }),
            ...(align && { textAlign: align }),
          }}
        />
      );
    }
    case 'picture': {
      const { address, size } = element;
      return (
        <ImageWidget
          image={address as `https:${string}`}
          imageWidth={size}
          imageHeight={size}
          radius={size / 2}
          resizeMode="cover"
          style={{ width: size, height: size }}
        />
      );
    }
    case 'drawing':
      return <SvgWidget svg={element.svg} style={{ width: element.width, height: element.height }} />;
  }
}

function toBox({ kind, style, children }: BoxElement, within: BoxElement['kind'] = 'column'): JSX.Element {
  const { link, label } = style;
  const press: ClickActionProps = {
    ...(link && { clickAction: 'OPEN_URI', clickActionData: { uri: link } }),
    ...(label && { accessibilityLabel: label }),
  };
  return createElement(
    FlexWidget,
    {
      ...press,
      style: {
        ...toFlexStyle(kind, style),
        // From nothing on, or a long text would push its neighbours out.
        ...(style.grows && { flex: style.grows, ...(within === 'row' ? { width: 0 } : { height: 0 }) }),
      },
    },
    ...children.map((child) => toKitElement(child, kind)),
  );
}

function toFlexStyle(kind: BoxElement['kind'], style: BoxStyle): FlexWidgetStyle {
  const { width, height, gap, along, across, padding, paddingAcross, above, radius, border, background } =
    style;
  return {
    flexDirection: kind,
    ...(width !== undefined && { width: toSize(width) }),
    ...(height !== undefined && { height: toSize(height) }),
    ...(gap && { flexGap: gap }),
    ...(along && { justifyContent: PLACES[along] }),
    ...(across && { alignItems: PLACES[across] }),
    ...(padding !== undefined && { padding }),
    ...(paddingAcross !== undefined && { paddingHorizontal: paddingAcross }),
    ...(above && { marginTop: above }),
    ...(radius && { borderRadius: radius }),
    ...(border && { borderWidth: border.width, borderColor: toColor(border.color) }),
    ...(background && { backgroundColor: toColor(background) }),
  };
}
