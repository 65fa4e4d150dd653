import { layerText } from '@corvanta/shared/src/share-cards/lookLayers';
import type {
  VaviImageLayer,
  VaviLayer,
  VaviPhotoLayer,
  VaviShapeLayer,
  VaviTextLayer,
} from '@corvanta/shared/src/share-cards/VaviPreset';
import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { CapturedImage } from '#/platform/capture/CapturedImage';
import { DRAWINGS } from './art/drawings';
import { CardText } from './CardText';
import { DataLine } from './DataLine';
import { useVaviCard } from './VaviCardContext';

interface LookLayerProps {
  /** Any but a photo's slot. */
  layer: Exclude<VaviLayer, VaviPhotoLayer>;
  /** On-screen points for each unit of the card. */
  scale: number;
  /** What people wrote over the look's own texts. */
  texts?: Readonly<Record<string, string>> | undefined;
  /** Called once its picture is there, or can't be had. */
  onSettled?: ((layerId: string) => void) | undefined;
}

/** What a look itself draws: its texts, figures, pictures and shapes. None of them takes touches. */
export const LookLayer = memo(function LookLayer({ layer, scale, texts, onSettled }: LookLayerProps) {
  const { rect, rotation, opacity } = layer;
  const place: ViewStyle = {
    position: 'absolute',
    left: rect.x * scale,
    top: rect.y * scale,
    width: rect.width * scale,
    height: rect.height * scale,
    pointerEvents: 'none',
    ...(rotation && { transform: [{ rotate: `${rotation}deg` }] }),
    ...(opacity !== undefined && { opacity }),
  };
  return (
    <View style={place}>
      {layer.type === 'data' && <DataLine layer={layer} scale={scale} />}
      {layer.type === 'text' && <OwnText layer={layer} scale={scale} texts={texts} />}
      {layer.type === 'shape' && <Shape layer={layer} scale={scale} />}
      {layer.type === 'image' && <Picture layer={layer} onSettled={onSettled} />}
    </View>
  );
});

const WHOLE = { width: '100%', height: '100%' } as const;

type PartProps<Layer> = { layer: Layer; scale: number };

function OwnText({ layer, scale, texts = {} }: PartProps<VaviTextLayer> & Pick<LookLayerProps, 'texts'>) {
  const { rect, font, maxLines, textAlign, verticalAlign, textTransform, shadow } = layer;
  return (
    <CardText
      text={layerText(layer, texts, useVaviCard())}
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

function Shape({ layer, scale }: PartProps<VaviShapeLayer>) {
  const { shapeType, fill = 'none', stroke = 'none', strokeWidth = 0, borderRadius = 0, rect } = layer;
  const Drawing = DRAWINGS[shapeType];
  if (Drawing) return <Drawing layer={{ ...layer, fill, stroke }} scale={scale} />;
  return (
    <View
      style={{
        flex: 1,
        backgroundColor: layer.fill,
        borderColor: layer.stroke,
        borderWidth: strokeWidth * scale,
        borderRadius: (shapeType === 'ellipse' ? Math.max(rect.width, rect.height) : borderRadius) * scale,
      }}
    />
  );
}

function Picture({ layer, onSettled }: { layer: VaviImageLayer } & Pick<LookLayerProps, 'onSettled'>) {
  const settled = () => onSettled?.(layer.id);
  const { source, tint } = layer;
  return (
    <CapturedImage
      source={typeof source === 'number' ? source : { uri: source }}
      contentFit="contain"
      style={WHOLE}
      tintColor={tint}
      onLoad={settled}
      onError={settled}
    />
  );
}
