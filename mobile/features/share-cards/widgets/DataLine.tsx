import { dataLineRuns } from '@corvanta/shared/src/share-cards/lookLayers';
import type { VaviDataLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { CardText } from './CardText';
import { useVaviCard } from './VaviCardContext';

/** A line of a look that says what the card is about. */
export function DataLine({ layer, scale }: { layer: VaviDataLayer; scale: number }) {
  const card = useVaviCard();
  const { rect, font, maxLines, textAlign, verticalAlign, textTransform, shadow } = layer;
  const runs = dataLineRuns(layer, card).map(({ text, field }) => ({
    text,
    ...(field.font !== font && { font: field.font }),
  }));
  return (
    <CardText
      text={runs}
      font={font}
      scale={scale}
      width={rect.width}
      height={rect.height}
      maxLines={maxLines}
      align={textAlign}
      verticalAlign={verticalAlign}
      uppercase={textTransform === 'uppercase'}
      shadow={shadow}
    />
  );
}
