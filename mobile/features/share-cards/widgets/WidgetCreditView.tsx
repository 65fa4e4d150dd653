import { getResolvedFieldColor } from '@corvanta/shared/src/share-cards/cardColours';
import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviDataField } from '@corvanta/shared/src/share-cards/VaviPreset';
import { View } from 'react-native';
import { useVaviCard } from './VaviCardContext';
import { alignOf } from './alignOf';
import { CardText } from './CardText';

interface WidgetCreditViewProps {
  /** Whose data it is. */
  text: string;
  /** The title below which it stands. */
  field: VaviDataField;
  config: VaviWidgetConfig;
  scale: number;
  width: number;
}

const LEAST_SIZE = 24;
const SHADOW = { color: 'rgba(0,0,0,0.7)', radius: 4, y: 1 };

/** Says where a card's data comes from, as its source asks for. */
export function WidgetCreditView({ text, field, config, scale, width }: WidgetCreditViewProps) {
  const { t } = useVaviCard();
  const size = Math.max(LEAST_SIZE, Math.round(field.font.size / 2));
  return (
    <View accessible accessibilityLabel={t('Data from {source}', { source: text })}>
      <CardText
        text={text}
        font={{
          family: 'Inter-SemiBold',
          size,
          weight: 600,
          lineHeight: Math.round(size * 1.3),
          color: getResolvedFieldColor(field.font.color, config),
        }}
        scale={scale}
        width={width}
        align={alignOf(config['textAlign'], field.textAlign)}
        shadow={SHADOW}
        hugs
      />
    </View>
  );
}
