import { phrase } from '@corvanta/shared/src/localization/phrase';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { fitNames } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviFont, VaviTextAlign } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, View } from 'react-native';
import { CardText } from '../CardText';
import { ReceiptDashed } from '../ReceiptDashed';
import { setList } from '../setList';
import { useVaviCard } from '../VaviCardContext';
import { Bars } from './BarcodeWidget';
import type { WidgetProps } from './WidgetProps';

const PAPER = '#FCFAF4';
const INK = '#22201C';
const ROOM = 34;
const MOST_ROWS = 6;
const NAME_SHARE = 0.6;
const TYPED: VaviFont = { family: 'CV-B612Mono', size: 25, weight: 400, color: INK };

/** A till's receipt: what was done, what it came to, and a word of thanks. */
export function ReceiptWidget({ template, scale }: WidgetProps) {
  const card = useVaviCard();
  const width = template.defaultRect.width - 2 * ROOM;
  const line = (text: string, font: Partial<VaviFont> = {}, align: VaviTextAlign = 'center', share = 1) => (
    <CardText
      text={text}
      font={{ ...TYPED, ...font }}
      scale={scale}
      width={width * share}
      align={align}
      uppercase
    />
  );
  const row = (name: string, result: string, nameFont?: Partial<VaviFont>, font = nameFont) => (
    <View key={name} style={styles.row}>
      {line(name, nameFont, 'left', NAME_SHARE)}
      {line(result, font, 'right', 0.38)}
    </View>
  );
  const title = cardText('workoutTitle', card);
  const when = [cardText('date', card), cardText('startTime', card)].filter(Boolean).join('  ');
  const rows = setList(card, MOST_ROWS);
  const listed = fitNames(
    rows.map(({ name }) => name.toUpperCase()),
    TYPED,
    width * NAME_SHARE,
  );
  return (
    <View style={{ padding: ROOM * scale, gap: 17 * scale, backgroundColor: PAPER }}>
      {line('CORVANTA', { family: 'CV-BankGothic', size: 44, letterSpacing: 6 })}
      {line(title, { size: 27 })}
      {when !== '' && line(when, { size: 22 })}
      <ReceiptDashed color={INK} scale={scale} />
      {rows.map(({ result }, index) => row(listed.names[index] ?? '', result, listed.face, {}))}
      {rows.length > 0 && <ReceiptDashed color={INK} scale={scale} />}
      {cardFigures(card)
        .slice(0, 3)
        .map(({ label, value, unit }) => row(label, `${value} ${unit}`.trim(), { size: 30 }))}
      <ReceiptDashed color={INK} scale={scale} />
      <View style={{ height: 70 * scale }}>
        <Bars text={title} color={INK} scale={scale} />
      </View>
      {line(card.t(phrase('Thank you for sweating')), { size: 21 })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } });
