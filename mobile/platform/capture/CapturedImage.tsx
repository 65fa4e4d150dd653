import { Image } from 'react-native';
import type { CapturedImageProps } from './capturedImageProps';

/**
 * A picture in what `captureAsPng` draws. Those of `expo-image` may lie in graphics memory alone, from which Android can't
 * draw them there: the app would end.
 */
export const CapturedImage = ({
  accessibilityLabel = '',
  contentFit,
  onLoad,
  onError,
  placeholder: _placeholder,
  tintColor,
  ...props
}: CapturedImageProps) => (
  <Image
    {...props}
    {...(tintColor && { tintColor })}
    accessibilityLabel={accessibilityLabel}
    resizeMode={contentFit}
    // It is whole once it is there.
    fadeDuration={0}
    onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)}
    onError={({ nativeEvent }) => onError?.(String(nativeEvent.error))}
  />
);
