import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useResolvedWorkspaceMeta } from '../workspaces/useResolvedWorkspaceMeta';
import { WorkspaceCenterIcon } from '../workspaces/WorkspaceCenterIcon';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

interface WorkspaceSettingsHeaderProps {
  workspace: WorkspaceKey;
  title: string;
  description: string;
}

/** Begins a page of settings: whose they are, in the workspace's colour. */
export function WorkspaceSettingsHeader({ workspace, title, description }: WorkspaceSettingsHeaderProps) {
  const { background } = useThemeColors();
  const meta = useResolvedWorkspaceMeta(workspace);
  return (
    <View style={styles.header}>
      <View style={[styles.disc, { backgroundColor: mixHex(background, meta.accent, 0.14) }]}>
        <WorkspaceCenterIcon meta={meta} />
      </View>
      <View style={styles.texts}>
        <Text variant="h2">{title}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {description}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: spacing.xs },
});
