import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymSection } from '../../marks/GymSection';
import type { Gym, MatEntry } from '../../world/GymWorld';
import type { LIFTS } from '../demoTables';
import { beltLabel, formatMatHours, matLeaderboard } from './matRules';
import { RankRow } from './RankRow';

interface BoardProps<Entry> {
  gym: Gym;
  entries: readonly Entry[];
  /** The viewer's name. */
  me: string;
  showGym: boolean;
}

/** Who was on the mat for longest. */
export function MatBoard({ gym, entries, me, showGym }: BoardProps<MatEntry>) {
  const { t } = useLocalization();
  return (
    <GymSection title={t('Mat hours this month')} detail={showGym ? gym.shortName : undefined}>
      <Card padding="px-4 py-2" style={styles.rows}>
        {matLeaderboard(entries).map(({ id, athlete, belt, stripes, matHoursThisMonth }, index) => (
          <RankRow
            key={id}
            rank={index + 1}
            first={index === 0}
            name={athlete}
            isMe={athlete === me}
            detail={t(beltLabel(belt, stripes))}
            value={t(formatMatHours(matHoursThisMonth))}
          />
        ))}
      </Card>
    </GymSection>
  );
}

/** Who has lifted most. */
export function LiftBoard({ gym, entries, me, showGym }: BoardProps<(typeof LIFTS)[number]>) {
  const { t } = useLocalization();
  const [first] = entries;
  if (!first) return null;
  return (
    <GymSection title={t('{lift} board', { lift: first.lift })} detail={showGym ? gym.shortName : undefined}>
      <Card padding="px-4 py-2" style={styles.rows}>
        {entries
          .toSorted((one, other) => other.lb - one.lb)
          .map(({ id, athlete, lb }, index) => (
            <RankRow
              key={id}
              rank={index + 1}
              first={index === 0}
              name={athlete}
              isMe={athlete === me}
              detail=""
              value={t('{count} lb', { count: lb })}
            />
          ))}
      </Card>
    </GymSection>
  );
}

const styles = StyleSheet.create({ rows: { gap: 2 } });
