import type { ViewProps } from 'react-native';

/** In a browser the keyboard must skip it, too. */
export const covered = (isCovered: boolean) => ({ inert: isCovered }) as Pick<ViewProps, 'aria-hidden'>;
