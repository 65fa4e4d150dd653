import { normalizeToTipTapNode } from '@corvanta/shared/src/text/rich-text/normalizeToTipTapNode';
import { memo, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ImageZoomModal } from '../image-zoom/ImageZoomModal';
import { useThemeColors } from '../theme/useMobileTheme';
import type { DocumentImage } from './nodeAttributes';
import { BlockFlow } from './TipTapBlock';

interface TipTapContentViewProps {
  /** A document, or whatever was stored as one. */
  content: unknown;
  /** Takes the place of opening a pressed picture large. */
  onImagePress?: ((image: DocumentImage) => void) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A rich-text document, drawn with the app's own text and pictures. */
export const TipTapContentView = memo(function TipTapContentView({
  content,
  onImagePress,
  style,
}: TipTapContentViewProps) {
  const colors = useThemeColors();
  const document = useMemo(() => normalizeToTipTapNode(content), [content]);
  const [maxWidth, setMaxWidth] = useState(0);
  const [openImage, setOpenImage] = useState<DocumentImage | null>(null);
  return (
    <View style={style} onLayout={({ nativeEvent }) => setMaxWidth(nativeEvent.layout.width)}>
      {document && (
        <BlockFlow
          node={document}
          keyPrefix="block"
          colors={colors}
          onImagePress={onImagePress ?? setOpenImage}
          maxWidth={maxWidth}
        />
      )}
      {openImage && <ImageZoomModal image={openImage} visible onClose={() => setOpenImage(null)} />}
    </View>
  );
});
