import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { glassSelected, glassSurface } from '#/components/aurora/glassStyles';
import { PressTarget } from '#/components/press/PressTarget';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspaceCenterIcon } from '../workspaces/WorkspaceCenterIcon';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { getWorkspaceMeta } from '../workspaces/workspaceMeta';
import {
  markWorkspaceExplicitlySet,
  setWorkspaceLocallyVisible,
  useIsWorkspaceEnabled,
} from './workspaceVisibility';

const FIRST: { key: WorkspaceKey; line: Phrase }[] = [
  { key: 'activity', line: phrase('Runs, rides, and hikes, recorded live.') },
  { key: 'nutrition', line: phrase('Food, macros, and the barcode scanner.') },
  { key: 'goals', line: phrase('Habits, streaks, and your daily tasks.') },
];

/** For those who know the app already. */
const EARLY: typeof FIRST = [
  { key: 'coaches', line: phrase('Train others: their plans, and how they are doing.') },
  { key: 'corvantawords', line: phrase('Word games between sets.') },
];

const GYMS: (typeof FIRST)[number] = {
  key: 'gyms',
  line: phrase('Run a gym: its desk, classes, members and team.'),
};

/** Nobody is told of them before they have been unlocked. */
const DROPS: (typeof FIRST)[number] = {
  key: 'poop',
  line: phrase('Every drop, timed and counted.'),
};

interface WorkspacePickerProps {
  offered: 'first' | 'early';
  /** Gyms are open to the person. */
  hasGyms?: boolean;
}

/** Switches workspaces on and off; the pager follows at once. Newcomers choose between the `first` ones. */
export function WorkspacePicker({ offered, hasGyms = false }: WorkspacePickerProps) {
  const hasDrops = useIsWorkspaceEnabled('poop');
  // Whoever has just switched them off can think again, until the page is left.
  const [hadDrops, setHadDrops] = useState(hasDrops);
  if (hasDrops && !hadDrops) setHadDrops(true);
  const shown =
    offered === 'first' ? FIRST : [...EARLY, ...(hasGyms ? [GYMS] : []), ...(hadDrops ? [DROPS] : [])];
  return (
    <View style={styles.list}>
      {shown.map(({ key, line }) => (
        <PickerRow key={key} workspace={key} line={line} />
      ))}
    </View>
  );
}

function PickerRow({ workspace, line }: { workspace: WorkspaceKey; line: Phrase }) {
  const { t } = useLocalization();
  const { authData } = useAuth();
  const { colors, isDark, themeShape } = useMobileTheme();
  const isOn = useIsWorkspaceEnabled(workspace);
  const meta = getWorkspaceMeta(workspace);
  const radius = themeShape.radii.lg;
  const toggle = () => {
    markWorkspaceExplicitlySet(authData?.userInfo.userId, workspace);
    setWorkspaceLocallyVisible(workspace, !isOn);
  };
  return (
    <PressTarget
      accessibilityRole="checkbox"
      accessibilityLabel={[meta.label, line].map((text) => t(text)).join('. ')}
      accessibilityState={{ checked: isOn }}
      haptic="selection"
      onPress={toggle}
      style={({ pressed }) => [
        isOn ? glassSelected(colors, isDark, radius, meta.accent) : glassSurface(colors, isDark, radius),
        styles.row,
        pressed && styles.pressed,
      ]}
    >
      <WorkspaceCenterIcon meta={meta} size={26} />
      <View style={styles.texts}>
        <Text variant="label">{t(meta.label)}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t(line)}
        </Text>
      </View>
      <Icon
        name={isOn ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={isOn ? meta.accent : 'textTertiary'}
      />
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  pressed: { opacity: 0.75 },
  texts: { flex: 1 },
});
