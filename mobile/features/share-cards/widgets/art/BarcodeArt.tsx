import { BARCODE_GAP, barcodeBars } from '@corvanta/shared/src/share-cards/barcode';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { Path } from 'react-native-svg';
import { useVaviCard } from '../VaviCardContext';
import { Art } from './Art';
import type { DrawingProps } from './DrawingProps';

/** The bars that stand for the card's title, over the whole width. */
export function BarcodeArt(props: DrawingProps) {
  const { width, height } = props.layer.rect;
  const bars = barcodeBars(cardText('workoutTitle', useVaviCard()));
  const step = (bar: number) => bar + BARCODE_GAP;
  const stretch = width / (bars.reduce((sum, bar) => sum + step(bar), 0) - BARCODE_GAP);
  const path = bars.map((bar) => `v${height}h${bar * stretch}v${-height}m${BARCODE_GAP * stretch} 0`);
  return (
    <Art {...props}>
      <Path d={`M0 0${path.join('')}`} fill={props.layer.fill} />
    </Art>
  );
}
