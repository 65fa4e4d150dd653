import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { ASSIGNMENT_KIND_META } from '@corvanta/shared/src/coaching/coachingCopy';
import { StyleSheet, View } from 'react-native';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

/** Each kind has the colour of the place where people follow it. */
const ACCENTS: Readonly<Record<PlanKind, string>> = {
  PROGRAM: getWorkspaceMeta('coaches').accent,
  WORKOUT: getWorkspaceMeta('goals').accent,
  MEAL_PLAN: getWorkspaceMeta('nutrition').accent,
  RUN_PLAN: getWorkspaceMeta('activity').accent,
};

interface PlanKindMarkProps {
  kind: PlanKind;
  size?: number;
}

/** What kind of plan something is, as a coloured tile. */
export function PlanKindMark({ kind, size = 48 }: PlanKindMarkProps) {
  const { radii } = useThemeShape();
  const accent = ACCENTS[kind];
  const tile = { width: size, height: size, borderRadius: radii.md };
  return (
    <View aria-hidden style={[styles.tile, tile, { backgroundColor: colorWithOpacity(accent, 0.16) }]}>
      <Icon name={ASSIGNMENT_KIND_META[kind].icon} size={size * 0.46} color={accent} />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
