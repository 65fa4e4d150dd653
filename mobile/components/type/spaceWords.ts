import { Children, type ReactNode } from 'react';

/** In these fonts a space is so narrow that words run together. */
const NARROW_SPACED: readonly (string | undefined)[] = ['CV-Monoton'];

/** A third of the text's size. Lines break at it, and screen readers take it for any space. */
const WIDE_SPACE = '\u2004';

/** A text's words, set apart in the family that it is drawn in. */
export function spaceWords(children: ReactNode, fontFamily: string | undefined): ReactNode {
  if (!NARROW_SPACED.includes(fontFamily)) return children;
  return Children.map(children, (child) =>
    typeof child === 'string' ? child.replaceAll(' ', WIDE_SPACE) : child,
  );
}
