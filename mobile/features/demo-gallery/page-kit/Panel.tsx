/*
 * Puts a drawing on a card, below an optional caption, and wraps both in a `Reveal`, so that they
 * rise into place together.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Reveal } from './Reveal';

interface PanelProps {
  /** A small title above what it shows. */
  caption?: string;
  /** False lets rows and pictures reach its edges. */
  padded?: boolean;
  /**
   * Goes to the card after the panel's own style, so it can override the gap; the moving wrapper
   * does not get it.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The ground of a drawing. */
export const Panel = ({ caption, padded = true, style, children }: PanelProps) => (
  <Reveal>
    <Card padding={padded ? 'p-4' : 'p-0'} style={[styles.panel, style]}>
      {caption && (
        <View style={!padded && styles.inset}>
          <Text variant="labelSmall" color="textTertiary">
            {caption}
          </Text>
        </View>
      )}
      {children}
    </Card>
  </Reveal>
);

/**
 * `inset` gives the caption the margins that an unpadded card lacks, while the children still
 * reach the edges.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.md, overflow: 'hidden' },
  inset: { paddingHorizontal: spacing.lg, paddingTop: spacing.md },
});
