/*
 * Draws one line of a gym's roster: picture, name, plan, coach, photo count and standing, with a
 * desk button beside it when there is something to do at the front desk. Pressing the person hands
 * the whole record to onOpen; the button sits next to that area and not inside it, so using it
 * doesn't open the file. The row is memoized with its own comparison, which looks at the content
 * of the member but at the identity of desk and onOpen. A skeleton shares the row's layout.
 */
import { deskAction } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { rosterStatusLabel } from '@corvanta/shared/src/gyms/members/rosterWording';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MemberDeskButton } from './DeskCheckInButton';
import { standingColor } from './standingColor';
import type { DeskCheckIn } from './useDeskCheckIn';

interface RosterRowProps {
  member: RosterMember;
  /** Null for those who don't work the front desk. */
  desk: DeskCheckIn | null;
  /**
   * Has to stay the same function between renders, as desk has to stay the same object. A new one
   * each time makes every row draw again, whatever the member comparison says.
   */
  onOpen: (member: RosterMember) => void;
}

/** Somebody on a gym's roster. Every answer of the server brings new records, most of them unchanged. */
export const RosterRow = memo(
  function RosterRow({ member, desk, onOpen }: RosterRowProps) {
    const { t } = useLocalization();
    const { name, visits30d, referencePhotoCount: photos } = member;
    // Falsy for a viewer without a desk, and when deskAction has nothing to offer. The row then
    // shows the 30-day visit count under the status; otherwise the button takes its place and the
    // count is heard only in the accessibility label.
    const action = desk && deskAction(member);
    const status = t(rosterStatusLabel(member));
    // Missing parts are filtered out before joining, so no stray dots appear. Without a plan, with
    // a coach called Ana and one photo, the line reads "Member · Coach: Ana · 1 photo" in English.
    // With no photos the last part is false and drops out.
    const line = [
      member.tierName || t('Member', 'of a gym'),
      member.assignedCoachName && t('Coach: {name}', { name: member.assignedCoachName }),
      photos > 0 && t(photos === 1 ? '{count} photo' : '{count} photos', { count: photos }),
    ]
      .filter(Boolean)
      .join(' · ');
    return (
      <View style={styles.row}>
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('{name}, {status}, {count} visits in 30 days. Open file', {
            name,
            status,
            count: visits30d,
          })}
          haptic="selection"
          onPress={() => onOpen(member)}
          style={styles.person}
        >
          <Avatar uri={member.profilePhotoUrl ?? member.deskPhotoUrl} name={name} isNamed size={40} />
          <View style={styles.texts}>
            <View style={styles.name}>
              <Text variant="label" numberOfLines={1} style={styles.shrink}>
                {name}
              </Text>
              {member.deskPhotoUrl && <Icon name="image-outline" size={13} color="textTertiary" />}
            </View>
            <Text variant="caption" color="textSecondary" numberOfLines={1}>
              {line}
            </Text>
          </View>
          <View style={styles.standing}>
            <Text variant="labelSmall" numberOfLines={1} color={standingColor(member)}>
              {status}
            </Text>
            {!action && (
              <Text variant="caption" color="textTertiary" style={styles.visits}>
                {t('{count} / 30d', { count: visits30d })}
              </Text>
            )}
          </View>
        </PressableOpacity>
        {action && <MemberDeskButton memberId={member.memberId} name={name} action={action} desk={desk} />}
      </View>
    );
  },
  (before, after) =>
    before.desk === after.desk && before.onOpen === after.onOpen && isSame(before.member, after.member),
);

/**
 * The same reference settles it without serializing. Otherwise the JSON texts are compared, which
 * reaches nested values but also depends on key order: equal records with their keys in another
 * order count as different, and that costs one needless draw, not a stale row.
 */
const isSame = (one: RosterMember, other: RosterMember) =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

/**
 * One delay goes to all bones of a row, which keeps them in step with each other. How rows differ
 * is up to the caller.
 */
export const RosterRowSkeleton = ({ delay }: { delay: number }) => (
  <View style={styles.row}>
    <Bone width={40} height={40} borderRadius={20} delay={delay} />
    <View style={styles.texts}>
      <Bone width="50%" delay={delay} />
      <Bone width="35%" height={11} delay={delay} />
    </View>
  </View>
);

/**
 * The pressable part repeats the row's minimum height of 64, so it fills the row from top to
 * bottom. A long name shrinks to leave room for the image icon, and tabular digits keep the visit
 * counts aligned from row to row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  person: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.xs,
  },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrink: { flexShrink: 1 },
  standing: { alignItems: 'flex-end' },
  visits: { fontVariant: ['tabular-nums'] },
});
