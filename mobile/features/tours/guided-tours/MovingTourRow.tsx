/*
 * Draws a row that replays the tour of the workspaces, and nothing while there are fewer than two
 * to move between.
 */
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import { requestSuperNavTourReplay } from './superNavIntro';

/** Shows once more how to move between workspaces. */
export function MovingTourRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  if (getSuperNavWorkspaceKeys().length < 2) return null;
  // The stack goes back to its first screen before the replay is counted for those who follow it.
  const show = () => {
    navigation.popToTop();
    requestSuperNavTourReplay();
  };
  return <ListItem title={t('Show me how to move around')} showChevron onPress={show} />;
}
