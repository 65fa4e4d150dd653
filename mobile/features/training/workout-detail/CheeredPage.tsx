import type { ReactNode } from 'react';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';

/** The ground on which high fives burst and their milestones are celebrated. */
export const CheeredPage = ({ children }: { children: ReactNode }) => (
  <EmojiExplosionProvider>
    <MilestoneCelebrationLayer>{children}</MilestoneCelebrationLayer>
  </EmojiExplosionProvider>
);
