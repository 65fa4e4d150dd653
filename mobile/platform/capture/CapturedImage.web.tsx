import { Image } from 'expo-image';
import type { CapturedImageProps } from './capturedImageProps';

/** A picture in what `captureAsPng` draws. */
export const CapturedImage = ({
  accessibilityLabel = '',
  onLoad,
  onError,
  placeholder = null,
  tintColor,
  ...props
}: CapturedImageProps) => (
  <Image
    {...props}
    placeholder={placeholder}
    {...(tintColor && { tintColor })}
    accessibilityLabel={accessibilityLabel}
    onLoad={({ source }) => onLoad?.(source)}
    onError={({ error }) => onError?.(error)}
  />
);
