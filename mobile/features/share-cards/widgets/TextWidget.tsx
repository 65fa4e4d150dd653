import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { getResolvedFieldColor } from '@corvanta/shared/src/share-cards/cardColours';
import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviDataField, VaviFont } from '@corvanta/shared/src/share-cards/VaviPreset';
import type { VaviTextWidget } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { getVisibleWidgetFields } from '@corvanta/shared/src/share-cards/widgets/widgetFields';
import { View } from 'react-native';
import { alignOf } from './alignOf';
import { CaptionWidget, TEXT_SHADOW } from './CaptionWidget';
import { CardText } from './CardText';
import { useVaviCard } from './VaviCardContext';
import { WidgetCreditView } from './WidgetCreditView';

interface TextWidgetProps {
  template: VaviTextWidget;
  config: VaviWidgetConfig;
  scale: number;
}

const ALIGN = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;
const MOST_LINES = 3;

/** A sticker of texts: in one row, or one below the other. */
export function TextWidget({ template, config, scale }: TextWidgetProps) {
  const card = useVaviCard();
  const { defaultRect, background, fields, layout, gap = 0, fitContent } = template;
  const width = defaultRect.width - 2 * (background?.padding ?? 0);
  const hasSurface = background !== undefined && config['bgStyle'] !== 'none';
  const align = alignOf(config['textAlign'], fields.find(({ textAlign }) => textAlign)?.textAlign);
  const shared = {
    face: config['fontFamily'],
    scale,
    width,
    align,
    hugs: fitContent,
    ...(!hasSurface && { shadow: TEXT_SHADOW }),
  };
  const coloured = (font: VaviFont) => ({ ...font, color: getResolvedFieldColor(font.color, config) });
  const written = ({ prefix = '', suffix = '', textTransform }: VaviDataField, text: string) => {
    const whole = `${prefix}${text}${suffix}`;
    return textTransform === 'uppercase' ? whole.toUpperCase() : whole;
  };
  const caption = fields.find(({ source }) => source === 'caption');
  const visible = getVisibleWidgetFields(template, card);
  const title = visible.find(({ field }) => field.source === 'workoutTitle')?.field;
  const credit = title ? cardText('credit', card) : '';
  return (
    <View style={{ gap: gap * scale, alignItems: ALIGN[align] }}>
      {caption && <CaptionWidget font={caption.font} config={config} width={width} scale={scale} />}
      {layout === 'row' && visible[0] && (
        <CardText
          {...shared}
          text={visible.map(({ field, text }) => ({
            text: written(field, text),
            font: coloured(field.font),
          }))}
          font={coloured(visible[0].field.font)}
        />
      )}
      {layout === 'column' &&
        visible.map(({ field, text, index }) => (
          <CardText
            key={index}
            {...shared}
            text={written(field, text)}
            font={coloured(field.font)}
            maxLines={field === title ? MOST_LINES : 1}
          />
        ))}
      {title && credit !== '' && (
        <WidgetCreditView text={credit} field={title} config={config} scale={scale} width={width} />
      )}
    </View>
  );
}
