import { readCaptionLook } from '@corvanta/shared/src/share-cards/captionLook';
import { collageLayoutIdForCount } from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import { layoutCard, slotIdsOf } from '@corvanta/shared/src/share-cards/layoutCard';
import { DEFAULT_PHOTO_STYLE } from '@corvanta/shared/src/share-cards/photoStyle';
import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SamplePage } from '#/components/testing/SamplePage';
import { loadAppFonts } from '#/components/theme/appFonts';
import { loadDecorativeFonts } from '#/components/theme/decorativeFonts';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';
import { CardCanvas } from '../canvas/CardCanvas';
import { vaviPresets } from '../looks/vaviPresets';
import { PhotoToolbox } from '../options/PhotoToolbox';
import { WidgetSettings } from '../options/WidgetSettings';
import { offeredTemplates } from '../stickers/offeredTemplates';
import { widgetTemplates } from '../stickers/widgetTemplates';
import { VaviTextEditor } from '../text/VaviTextEditor';
import { useVaviCard, VaviCardContext } from '../widgets/VaviCardContext';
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
  const panel = query.get('panel');
  const look = vaviPresets.find(({ id }) => id === query.get('look'));
  if (!isReady || !card) return null;
  const scale = Number(query.get('width') ?? 540) / 1080;
  return (
    <SamplePage>
      <VaviCardContext value={card}>
        {panel ? (
          <Panels name={panel} />
        ) : look ? (
          <StillCard look={look} scale={scale} />
        ) : (
          <View testID="sheet" style={styles.stickers}>
            {offeredTemplates(card).map((template) => (
              <View key={template.id} style={styles.sticker}>
                <WidgetContent
                  template={template}
                  config={{ ...template.defaultConfig, text: 'Legs of steel' }}
                  scale={Number(query.get('scale') ?? 0.36)}
                />
              </View>
            ))}
          </View>
        )}
      </VaviCardContext>
    </SamplePage>
  );
}

/** What changes a sticker (by its id), a photo or a text, to be tried by hand. */
function Panels({ name }: { name: string }) {
  const [config, setConfig] = useState<VaviWidgetConfig>({});
  const [photo, setPhoto] = useState(DEFAULT_PHOTO_STYLE);
  const template = widgetTemplates.find(({ id }) => id === name);
  return (
    <FixedDarkTheme colors={DARK}>
      <View testID="sheet" style={styles.panels}>
        {template && (
          <>
            <WidgetContent template={template} config={config} scale={0.36} />
            <WidgetSettings
              template={template}
              config={config}
              onUpdate={(key, value) => setConfig((current) => ({ ...current, [key]: value }))}
            />
          </>
        )}
        {name === 'photo' && (
          <PhotoToolbox value={photo} onChange={(key, value) => setPhoto({ ...photo, [key]: value })} />
        )}
        {name === 'text' && (
          <VaviTextEditor
            text="Legs of steel"
            look={readCaptionLook({})}
            onDone={() => {}}
            onCancel={() => {}}
          />
        )}
      </View>
    </FixedDarkTheme>
  );
}

const DARK = { text: '#FFFFFF' };

/** A card as it is saved, with these photos in its places. */
function StillCard({ look, scale }: { look: VaviPreset; scale: number }) {
  const card = useVaviCard();
  const query = new URLSearchParams(globalThis.location.search);
  const photos = query.getAll('photo');
  const collage = {
    collageLayoutId: collageLayoutIdForCount(photos.length, look.collageLayouts ?? []),
    collageDesignId: query.get('design'),
  };
  const layout = layoutCard(look, collage, card);
  const photoUris = Object.fromEntries(
    slotIdsOf(layout).flatMap((id, index) => (photos[index] ? [[id, photos[index]]] : [])),
  );
  return (
    <View testID="sheet" style={{ width: layout.width * scale, height: layout.height * scale }}>
      <CardCanvas
        layout={layout}
        document={{ ...PLAIN, ...collage, presetId: look.id, photoUris }}
        scale={scale}
        isBare
      />
    </View>
  );
}

const PLAIN = {
  photoStyles: {},
  photoTransforms: {},
  videoSlot: null,
  texts: {},
  widgets: new Map<string, never>(),
};

const styles = StyleSheet.create({
  panels: { width: 390, height: 700, backgroundColor: '#2b3240', justifyContent: 'space-between' },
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
