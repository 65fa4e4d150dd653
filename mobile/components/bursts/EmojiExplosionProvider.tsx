import { createContext, type ReactNode, useContext } from 'react';
import { EmojiExplosionView, type Explode, useEmojiExplosion } from './EmojiExplosionView';

const ExplosionContext = createContext<Explode>(() => {});

/** Fires a burst of emoji from a point of the window. */
export const useExplosion = (): { explode: Explode } => ({ explode: useContext(ExplosionContext) });

interface EmojiExplosionProviderProps {
  /** How many particles it has room for. */
  poolSize?: number;
  children: ReactNode;
}

/** A ground for bursts of emoji, which fly above its children. */
export function EmojiExplosionProvider({ poolSize, children }: EmojiExplosionProviderProps) {
  const { ref, explode } = useEmojiExplosion();
  return (
    <ExplosionContext value={explode}>
      {children}
      <EmojiExplosionView ref={ref} {...(poolSize !== undefined && { poolSize })} />
    </ExplosionContext>
  );
}
