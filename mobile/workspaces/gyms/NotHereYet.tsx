import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { RunGymContext } from '#/features/gyms/world/GymWorld';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { notHereCopy } from './paneCopy';
import type { PaneTab } from './paneTabs';

/** A tab in which somebody's role has nothing to do. */
export function NotHereYet({ tab, context }: { tab: PaneTab; context: RunGymContext }) {
  const { t } = useLocalization();
  const copy = notHereCopy(tab, context.name);
  const title = t(copy.title);
  const body = t(copy.body);
  return (
    <WorkspaceScroll>
      <Card style={styles.card} {...readAs(`${context.name}. ${title}. ${body}`)}>
        <Text variant="bodyLarge" style={styles.title}>
          {title}
        </Text>
        <Text color="textSecondary">{body}</Text>
      </Card>
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.xs }, title: { fontWeight: '700' } });
