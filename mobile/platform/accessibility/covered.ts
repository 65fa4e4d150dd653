import type { ViewProps } from 'react-native';

/** For a view under an open menu: screen readers skip it. */
export const covered = (isCovered: boolean): Pick<ViewProps, 'aria-hidden'> => ({ 'aria-hidden': isCovered });
