import { layersOfLook } from '@corvanta/shared/src/share-cards/lookLayers';
import type { VaviPhotoLayer, VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { SamplePage } from '#/components/testing/SamplePage';
import { loadAppFonts } from '#/components/theme/appFonts';
import { loadDecorativeFonts } from '#/components/theme/decorativeFonts';
import { vaviPresets } from '../looks/vaviPresets';
import { offeredTemplates } from '../stickers/offeredTemplates';
import { LookLayer } from '../widgets/LookLayer';
import { VaviCardContext } from '../widgets/VaviCardContext';
import { WidgetContent } from '../widgets/WidgetContent';
import { sampleCards } from './sampleCards';

/** One look, or all stickers, about a made-up session: `?look=broadsheet&card=swim&photo=/a.webp&width=540`. */
export function LookSheet() {
  const query = new URLSearchParams(globalThis.location.search);
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void Promise.all([loadAppFonts(), loadDecorativeFonts()]).then(() => setIsReady(true));
  }, []);
  const card = sampleCards[query.get('card') ?? 'run'];
  const look = vaviPresets.find(({ id }) => id === query.get('look'));
  if (!isReady || !card) return null;
  const scale = Number(query.get('width') ?? 540) / 1080;
  return (
    <SamplePage>
      <VaviCardContext value={card}>
        {look ? (
          <StillCard look={look} scale={scale} photo={query.get('photo')} />
        ) : (
          <View testID="sheet" style={styles.stickers}>
            {offeredTemplates(card).map((template) => (
              <View key={template.id} style={styles.sticker}>
                <WidgetContent
                  template={template}
                  config={{ ...template.defaultConfig, text: 'Legs of steel' }}
                  scale={0.36}
                />
              </View>
            ))}
          </View>
        )}
      </VaviCardContext>
    </SamplePage>
  );
}

function StillCard({ look, scale, photo }: { look: VaviPreset; scale: number; photo: string | null }) {
  const card = sampleCards[new URLSearchParams(globalThis.location.search).get('card') ?? 'run'];
  if (!card) return null;
  return (
    <View
      testID="sheet"
      style={{
        width: 1080 * scale,
        height: 1920 * scale,
        backgroundColor: look.backgroundColor,
        overflow: 'hidden',
      }}
    >
      {layersOfLook(look, card).map((layer) =>
        layer.type === 'photo' ? (
          <Photo key={layer.id} layer={layer} scale={scale} photo={photo} />
        ) : (
          <LookLayer key={layer.id} layer={layer} scale={scale} />
        ),
      )}
    </View>
  );
}

function Photo({ layer, scale, photo }: { layer: VaviPhotoLayer; scale: number; photo: string | null }) {
  const { rect, borderRadius = 0, rotation, filter } = layer;
  const place = {
    position: 'absolute',
    left: rect.x * scale,
    top: rect.y * scale,
    width: rect.width * scale,
    height: rect.height * scale,
    borderRadius: borderRadius * scale,
    transform: [{ rotate: `${rotation ?? 0}deg` }],
    filter,
  } as const;
  return photo ? <Image source={{ uri: photo }} contentFit="cover" style={place} /> : null;
}

const styles = StyleSheet.create({
  stickers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 16,
    padding: 16,
    width: 1100,
    backgroundColor: '#4a5568',
  },
  sticker: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.2)' },
});
