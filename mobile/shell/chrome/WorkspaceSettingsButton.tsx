import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useRootStackNavigation } from '../navigation/useRootStackNavigation';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

interface WorkspaceSettingsButtonProps {
  workspace: WorkspaceKey;
  accessibilityLabel: string;
}

/** The way from a workspace's header to what people set in it. */
export function WorkspaceSettingsButton({ workspace, accessibilityLabel }: WorkspaceSettingsButtonProps) {
  const navigation = useRootStackNavigation();
  return (
    <IconHitboxButton
      accessibilityLabel={accessibilityLabel}
      onPress={() => navigation.navigate('WorkspaceSettings', { workspace })}
      style={{ width: 44, height: 44 }}
    >
      <Icon name="options-outline" size={22} />
    </IconHitboxButton>
  );
}
