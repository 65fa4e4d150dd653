import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { Image as ExpoImage, type ImageProps } from 'expo-image';
import { isShownPicture } from './isShownPicture';

/** A picture. It only decorates, unless it has an `accessibilityLabel`: screen readers would read out its address. */
export const Image = (props: ImageProps) => {
  const { source } = props;
  const address = typeof source === 'string' ? source : toRecord(source).uri;
  const isStrangers = typeof address === 'string' && !isShownPicture(address);
  return <ExpoImage accessibilityLabel="" {...props} {...(isStrangers && { source: null })} />;
};
