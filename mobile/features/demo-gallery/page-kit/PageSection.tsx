import { StyleSheet, View } from 'react-native';
import { ReasonList } from '#/components/rows/ReasonList';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { DemoGlyph } from '../kit/DemoGlyph';
import type { SectionContent } from './PageContent';
import { PullQuote } from './PullQuote';
import { usePageAccent } from './pageAccent';
import { SectionProgress, useSectionProgress } from './useSectionProgress';

// Its words can be read as soon as they are in the window: only what is drawn below them comes alive.
const RANGE = { from: 0.94, to: 0.44 };

/** A part of a page: what it says, what it draws, and the facts below. */
export function PageSection({ title, body, icon, Drawing, facts, quote, note }: SectionContent) {
  const { ink } = usePageAccent();
  const { progress, onLayout } = useSectionProgress(title, RANGE);
  return (
    <SectionProgress value={progress}>
      <View onLayout={onLayout} style={styles.section}>
        <View style={styles.words}>
          {icon && (
            <View style={styles.icon}>
              <DemoGlyph size={32}>
                <Icon name={icon} size={28} />
              </DemoGlyph>
            </View>
          )}
          <Text variant="h2">{title}</Text>
          {body && (
            <Text variant="bodyLarge" color="textSecondary">
              {body}
            </Text>
          )}
        </View>
        {Drawing && <Drawing />}
        {facts && <ReasonList reasons={facts} color={ink} />}
        {quote && <PullQuote text={quote} accent={ink} />}
        {note && (
          <Text variant="bodySmall" color="textTertiary">
            {note}
          </Text>
        )}
      </View>
    </SectionProgress>
  );
}

const styles = StyleSheet.create({
  section: { ...pageColumn, paddingTop: spacing['3xl'], gap: spacing.lg },
  words: { gap: spacing.sm },
  icon: { marginLeft: -2 },
});
