/*
 * Shows a collapsible list of sources, closed at first, in which each entry opens its own address
 * through useStudyLink. The entries are mounted only while the list is open. It also exports the
 * small caption text that other pages use for their remarks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SOURCES, WHO_TOOK_PART } from './study.table';
import { useStudyLink } from './useStudyLink';

/**
 * Accepts exactly one string. Text with values in it has to be a template literal, as in the list
 * below, because mixed JSX text and expressions would arrive as several children and fail the type
 * check.
 */
export const Footnote = ({ children }: { children: string }) => (
  <Text variant="caption" color="textTertiary">
    {children}
  </Text>
);

/** Where the numbers come from, for those who want to know. */
export function SourceList() {
  // Drives the chevron, the expanded state for screen readers and the list itself, so the three
  // cannot disagree.
  const [isOpen, setOpen] = useState(false);
  // One hook and one dialog serve all the links. The dialog is rendered outside the part that
  // collapses, so closing the list does not remove it.
  const { alertProps, openStudy } = useStudyLink();
  return (
    <View style={styles.sources}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        haptic="selection"
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <Text variant="labelSmall" color="textSecondary">
          Sources
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color="textSecondary" />
      </PressableOpacity>
      {isOpen && (
        <>
          {SOURCES.map(({ title, where, url }) => (
            <PressableOpacity
              key={title}
              accessibilityRole="link"
              onPress={() => openStudy(url)}
              style={styles.source}
            >
              <View style={styles.words}>
                <Footnote>{`${title}. ${where}`}</Footnote>
              </View>
              <Icon name="open-outline" size={16} color="textTertiary" />
            </PressableOpacity>
          ))}
          <Footnote>{WHO_TOOK_PART}</Footnote>
        </>
      )}
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  sources: { gap: spacing.sm },
  source: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  words: { flex: 1 },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    alignSelf: 'flex-start',
  },
});
