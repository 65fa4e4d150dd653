import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { createContext, useContext } from 'react';

/** What the card is about, for everything that is drawn on it. */
export const VaviCardContext = createContext<CardContext | null>(null);

export function useVaviCard(): CardContext {
  const card = useContext(VaviCardContext);
  if (!card) throw new Error('What is drawn on a share card needs a <VaviCardContext> above it.');
  return card;
}
