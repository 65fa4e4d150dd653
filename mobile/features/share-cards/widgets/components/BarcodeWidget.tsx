import { BARCODE_GAP, barcodeBars } from '@corvanta/shared/src/share-cards/barcode';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { StyleSheet, View } from 'react-native';
import { CardText } from '../CardText';
import { useVaviCard } from '../VaviCardContext';
import { textOption, type WidgetProps } from './WidgetProps';

const NAME = 'CORVANTA';

/** A barcode that only this title has. */
export function BarcodeWidget({ template, config, scale }: WidgetProps) {
  const card = useVaviCard();
  const written = card.activity ? cardText('workoutTitle', card) : card.workout.workoutTitle;
  const title = written?.trim() ? written : NAME;
  const color = textOption(config['color'], '#FFFFFF');
  return (
    <View style={[styles.fill, { gap: 8 * scale }]}>
      <Bars text={title} color={color} scale={scale} />
      {config['showLabel'] !== false && (
        <CardText
          text={`${NAME} · ${title}`}
          font={{ family: 'CV-B612Mono', size: 16, weight: 400, letterSpacing: 3, color }}
          scale={scale}
          width={template.defaultRect.width - 2 * (template.background?.padding ?? 0)}
          uppercase
        />
      )}
    </View>
  );
}

export const Bars = ({ text, color, scale }: { text: string; color: string; scale: number }) => (
  <View style={[styles.bars, { gap: BARCODE_GAP * scale }]}>
    {barcodeBars(text).map((width, index) => (
      <View key={index} style={{ width: width * scale, backgroundColor: color }} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bars: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
});
