import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { RecordBadge } from '#/components/pill/RecordBadge';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ArmDuduDaru } from '#/features/reactions/claps/ArmDuduDaru';
import { haptics } from '#/lib/haptics/haptics';
import { SquadIcon } from '#/shell/glyphs/SquadIcon';
import { AccentButton } from '../../kit/AccentButton';
import { DemoGlyph } from '../../kit/DemoGlyph';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { SummaryStat } from '../../kit/SummaryStat';
import { useSettleStyle } from '../../kit/useSettleStyle';
import { SESSIONS, SQUAD, WELCOME_ACCENT } from './comeback.table';
import { SessionRow } from './SessionRow';

type Pace = keyof typeof SESSIONS;

const PACES = (Object.keys(SESSIONS) as Pace[]).map((value) => ({ value, label: SESSIONS[value].label }));

/** After a break the next session is lighter, and nothing is asked about the days between. */
export function WelcomeBackDemo({ onClose }: { onClose: () => void }) {
  const [pace, setPace] = useState<Pace>('gentle');
  const [isReady, setReady] = useState(false);
  const session = SESSIONS[pace];
  const settle = useSettleStyle(pace);
  const begin = () => {
    haptics.success();
    setReady(true);
  };
  return (
    <DemoPage
      onClose={onClose}
      title="Good to see you"
      lead="Three weeks are nothing. How would you like to begin again?"
      footer={
        isReady ? (
          <>
            <Text align="center" color="textSecondary">
              Your warm-up would begin now. In this example, no workout has started.
            </Text>
            <AccentButton quiet label="Done" accent={WELCOME_ACCENT} onPress={onClose} />
          </>
        ) : (
          <AccentButton
            quiet
            label={`Start with ${session.minutes} minutes`}
            icon="play"
            accent={WELCOME_ACCENT}
            onPress={begin}
          />
        )
      }
    >
      <SegmentedControl items={PACES} value={pace} onChange={(value) => setPace(value as Pace)} />
      <Card style={styles.card}>
        <View style={styles.row}>
          <SummaryStat value={session.minutes} label="minutes" duration={420} countUpOnMount={false} />
          <SummaryStat value={session.sets} label="sets" duration={420} countUpOnMount={false} />
          <SummaryStat value={session.share} label="% of before" duration={420} countUpOnMount={false} />
        </View>
        <Animated.View style={settle}>
          {session.exercises.map((exercise) => (
            <SessionRow key={exercise.code} {...exercise} />
          ))}
        </Animated.View>
      </Card>
      <Card style={styles.row}>
        <DemoGlyph size={32}>
          <ArmDuduDaru size={28} variant="filled" color="#ffffff" />
        </DemoGlyph>
        <View style={styles.grow}>
          <View style={styles.row}>
            <Text variant="label">Still yours</Text>
            <RecordBadge />
          </View>
          <Text variant="bodySmall" color="textSecondary">
            Goblet squat, 24 kg × 8. Muscles come back faster than they came.
          </Text>
        </View>
      </Card>
      <Card style={styles.row}>
        <DemoGlyph size={32}>
          <SquadIcon size={28} />
        </DemoGlyph>
        <View style={styles.grow}>
          <Text variant="label">Your squad has kept your place</Text>
          <Text variant="bodySmall" color="textSecondary">
            Omar, Grace and Kenji trained this week
          </Text>
        </View>
        <AvatarStack people={SQUAD} size={30} />
      </Card>
      <ExampleNote>These people and numbers are examples.</ExampleNote>
    </DemoPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1, gap: 2 },
});
