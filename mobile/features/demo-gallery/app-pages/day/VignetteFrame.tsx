/*
 * Gives the vignettes their common look: a card in the page's accent that holds a small caption
 * above the content, wrapped in Reveal. The accent is read from the page, so a vignette passes
 * only its caption and children.
 */
import type { ReactNode } from 'react';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Reveal } from '../../page-kit/Reveal';

/** A moment of the day, as the app shows it. */
export function VignetteFrame({ caption, children }: { caption: string; children: ReactNode }) {
  const { accent } = usePageAccent();
  return (
    <Reveal>
      <Card accentColor={accent} padding="p-4" style={{ gap: spacing.md }}>
        <Text variant="labelSmall" color="textSecondary">
          {caption}
        </Text>
        {children}
      </Card>
    </Reveal>
  );
}
