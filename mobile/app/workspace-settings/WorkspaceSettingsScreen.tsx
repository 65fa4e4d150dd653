import { phrase } from '@corvanta/shared/src/localization/phrase';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { EmptyState } from '#/components/kit/EmptyState';
import { MenuSection } from '#/components/rows/MenuSection';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceSettingsHeader } from '#/shell/chrome/WorkspaceSettingsHeader';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { isWorkspaceKey, type WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { HomeRedirect } from '../hub/redirects';
import { SETTING_DESCRIPTIONS, SETTING_PANELS, SETTING_ROWS } from './settingRows';

export function WorkspaceSettingsScreen() {
  const { workspace } = useRootRouteParams<'WorkspaceSettings'>();
  return isWorkspaceKey(workspace) ? <Settings workspace={workspace} /> : <HomeRedirect />;
}

function Settings({ workspace }: { workspace: WorkspaceKey }) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const rows = SETTING_ROWS[workspace];
  const Panel = SETTING_PANELS[workspace];
  return (
    <ThemedBackground>
      <ScreenHeader title={workspace === 'coaches' ? t('Setup') : t('Settings')} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}
      >
        <WorkspaceSettingsHeader
          workspace={workspace}
          title={t(getWorkspaceMeta(workspace).label)}
          description={t(SETTING_DESCRIPTIONS[workspace] ?? phrase('What this workspace shows and counts.'))}
        />
        {Panel && <Panel />}
        {rows.length > 0 && (
          <MenuSection margin="mx-0" dividerInset={spacing.lg}>
            {rows.map((Row) => (
              <Row key={rows.indexOf(Row)} />
            ))}
          </MenuSection>
        )}
        {rows.length === 0 && !Panel && (
          <EmptyState
            icon="options-outline"
            title={t('Nothing to set yet')}
            message={t('This workspace works without any settings.')}
          />
        )}
      </ScrollView>
    </ThemedBackground>
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.xl },
});
