import type { MemberGym, MemberGymClass } from '@corvanta/shared/src/gyms/MemberGym';
import {
  blockedWords,
  classWhen,
  type MemberClassAction,
  memberClassAction,
  memberClassStatus,
} from '@corvanta/shared/src/gyms/classes/memberClassWords';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGymColors } from '../marks/useGymColors';
import { classKey } from './classKey';

interface GymClassRowProps {
  gym: MemberGym;
  entry: MemberGymClass;
  /** The gym's day, where classes of several days stand together: the row then names its own. */
  dated?: string | undefined;
  now: Date;
  busy: string | null;
  onAct: (entry: MemberGymClass, action: MemberClassAction) => void;
}

const ACTIONS: Readonly<Record<MemberClassAction, Phrase>> = {
  book: phrase('Book'),
  waitlist: phrase('Join line'),
  cancel: phrase('Cancel'),
  'leave-waitlist': phrase('Leave line'),
};

/** A class, how it stands with it, and the one thing that the member can do about it. */
export function GymClassRow({ gym, entry, dated, now, busy, onAct }: GymClassRowProps) {
  const { t } = useLocalization();
  const { fill } = useGymColors(gym.org);
  const { rules, passes } = gym;
  const action = gym.demoMode ? null : memberClassAction(entry, now);
  const isMine = entry.myBookingStatus === 'BOOKED' || entry.myBookingStatus === 'WAITLISTED';
  const blocked = isMine ? null : blockedWords(entry, rules, passes.membership);
  const status = blocked ?? memberClassStatus(entry);
  const about = [entry.coachName, entry.room].filter(Boolean).join(' · ');
  return (
    <View style={[styles.row, entry.cancelled && styles.off]}>
      {!dated && (
        <View style={styles.time}>
          <Text variant="label" style={styles.clock}>
            {t(formatMinuteClock(entry.startMinutes))}
          </Text>
          <Text variant="caption" color="textTertiary">
            {t('{count} min', { count: entry.durationMin })}
          </Text>
        </View>
      )}
      <View style={[styles.line, { backgroundColor: isMine ? fill : 'transparent' }]} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2}>
          {entry.title}
        </Text>
        {dated ? (
          <Text variant="bodySmall" color="textSecondary">
            {t(classWhen(entry, dated))}
          </Text>
        ) : null}
        {about && !dated ? (
          <Text variant="bodySmall" color="textSecondary">
            {about}
          </Text>
        ) : null}
        <Text variant="caption" color={isMine ? 'success' : 'textTertiary'} style={isMine && styles.mine}>
          {t(status)}
        </Text>
      </View>
      {action && (
        <Button
          size="sm"
          variant="secondary"
          title={t(ACTIONS[action])}
          accessibilityLabel={t('{action}: {title}, {time}', {
            action: ACTIONS[action],
            title: entry.title,
            time: formatMinuteClock(entry.startMinutes),
          })}
          loading={busy === classKey(entry)}
          onPress={() => onAct(entry, action)}
          style={styles.action}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    paddingVertical: spacing.md,
  },
  off: { opacity: 0.55 },
  time: { width: 74 },
  clock: { fontVariant: ['tabular-nums'] },
  line: { width: 3, alignSelf: 'stretch', borderRadius: 2, marginHorizontal: -4 },
  texts: { flex: 1, gap: 2 },
  mine: { fontWeight: '600' },
  action: { maxWidth: 116 },
});
