/*
 * Draws a walk and a lift, joined by a plus, with an arrow down to the XP glyph, as the hero of
 * WhatAreGainsPage. It keeps no state and takes its ink from the page.
 */
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { XpGlyph } from '#/components/xp/XpGlyph';
import { usePageAccent } from '../../page-kit/pageAccent';

/** Walking and lifting become points. */
export function GainsHero() {
  const { ink } = usePageAccent();
  // Hidden from screen readers: the page's lead says the same in words.
  return (
    <View aria-hidden style={styles.hero}>
      <View style={styles.sources}>
        <ActivityIcon name="walk" size={64} />
        <Icon name="add" size={24} color={ink} />
        <ActivityIcon name="traditional_strength_training" size={64} />
      </View>
      <Icon name="arrow-down" size={24} color={ink} />
      <XpGlyph size={72} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.md, paddingTop: spacing['2xl'] },
  sources: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
