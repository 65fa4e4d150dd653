import type { VaviFont } from '@corvanta/shared/src/share-cards/VaviPreset';
import { View, type ViewStyle } from 'react-native';
import { CardText } from '../CardText';

interface StatTileProps {
  value: string;
  label?: string | undefined;
  valueFont: VaviFont;
  labelFont: VaviFont;
  face?: unknown;
  width: number;
  /** Between the value and its label. */
  gap: number;
  padding: { across: number; down: number };
  scale: number;
  look: ViewStyle;
}

/** A number over its name. */
export function StatTile(props: StatTileProps) {
  const { value, label, valueFont, labelFont, face, width, gap, padding, scale, look } = props;
  const inner = width - 2 * padding.across;
  const lines = [
    { text: value, font: valueFont },
    ...(label ? [{ text: label, font: labelFont, uppercase: true }] : []),
  ];
  return (
    <View
      style={{
        ...look,
        width: width * scale,
        borderRadius: Number(look.borderRadius ?? 0) * scale,
        borderWidth: 1,
        paddingVertical: padding.down * scale,
        alignItems: 'center',
        gap: gap * scale,
      }}
    >
      {lines.map(({ font, ...line }) => (
        <CardText
          key={font.size}
          {...line}
          font={font}
          face={face}
          scale={scale}
          width={inner}
          height={font.lineHeight}
        />
      ))}
    </View>
  );
}
