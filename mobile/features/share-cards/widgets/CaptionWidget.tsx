import { FILL_COLORS, readCaptionLook } from '@corvanta/shared/src/share-cards/captionLook';
import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviFont } from '@corvanta/shared/src/share-cards/VaviPreset';
import { View } from 'react-native';
import { CardText } from './CardText';

interface CaptionWidgetProps {
  font: VaviFont;
  config: VaviWidgetConfig;
  /** The room for it, with its ground. */
  width: number;
  scale: number;
}

/** Letters without a ground must read on any photo. */
export const TEXT_SHADOW = { color: 'rgba(0,0,0,0.45)', radius: 14, y: 3 };
const ROOM = 30;
const MOST_LINES = 5;

/** Somebody's own words. */
export function CaptionWidget({ font, config, width, scale }: CaptionWidgetProps) {
  const { textColor, highlightColor, fill, fontFamily, textAlign } = readCaptionLook(config);
  const text = config['text'];
  const isPlain = fill === 'none' && !highlightColor;
  return (
    <View style={{ padding: ROOM * scale, borderRadius: ROOM * scale, backgroundColor: FILL_COLORS[fill] }}>
      <CardText
        text={typeof text === 'string' ? text : ''}
        font={{ ...font, color: textColor }}
        face={fontFamily}
        scale={scale}
        width={width - 2 * ROOM}
        maxLines={MOST_LINES}
        align={textAlign}
        highlight={highlightColor}
        {...(isPlain && { shadow: TEXT_SHADOW })}
        hugs
      />
    </View>
  );
}
