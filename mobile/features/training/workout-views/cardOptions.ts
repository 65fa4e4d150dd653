import type { ReactNode } from 'react';

/** What the list of exercises tells a card about its place. */
export interface CardOptions {
  index: number;
  isLast: boolean;
  /** Lets the card be moved by its header. */
  wrapHeader: (header: ReactNode) => ReactNode;
}
