/*
 * Runs two independent chains of timers: one completes the setup steps, the other adds newcomers
 * to the list of people. The completed count drives SetupProgress, each PlanDay and the footer
 * button, which stays disabled until no step is left. Each chain stops at the end of its table.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PulseDot } from '#/components/feedback/PulseDot';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { NextStep } from '../../kit/NextStep';
import { PlanDay } from './PlanDay';
import { PLAN_DAYS, PROOF_ACCENT, PROOF_AGE_LABELS, SETUP_STEPS, STARTS } from './proof.table';
import { SetupProgress } from './SetupProgress';
import { StartRow } from './StartRow';

/**
 * Must stay above 0: slice(-0) returns the whole list instead of none of it.
 */
const AT_FIRST = 4;
const NEWCOMER_MS = 4500;

/** While somebody's plan is made, they see who else has begun. */
export function ProofWallDemo({ onClose }: { onClose: () => void }) {
  const [completed, setCompleted] = useState(0);
  const [shown, setShown] = useState(AT_FIRST);
  // Holds a uid, not a position, so an open row stays open when a newcomer moves it down. At most
  // one row is open.
  const [expanded, setExpanded] = useState<string | null>(null);
  const step = SETUP_STEPS[completed];
  useEffect(() => {
    if (!step) return undefined;
    // Each timeout changes completed, which starts the next one. With 1.4, 1.8 and 1.2 seconds,
    // the three days become ready after about 1.4, 3.2 and 4.4 seconds.
    const timer = setTimeout(() => setCompleted(completed + 1), 1000 * step.seconds);
    return () => clearTimeout(timer);
  }, [completed, step]);
  useEffect(() => {
    if (shown === STARTS.length) return undefined;
    // Goes from 4 rows to 8 in about 18 seconds. Rows are taken from the end of STARTS, so a
    // newcomer enters on top as "just now" and moves the others one label on; from the fifth row
    // down the label is "earlier".
    const timer = setTimeout(() => setShown(shown + 1), NEWCOMER_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return (
    <DemoPage
      onClose={onClose}
      title="Your plan takes shape"
      right={<PulseDot color={PROOF_ACCENT} size={7} faintest={0.25} duration={700} />}
      footer={
        <NextStep
          label="Start with Monday"
          disabled={step !== undefined}
          answer="You would be the next one on this wall. In this example, nothing has begun."
          onClose={onClose}
        />
      }
    >
      <Card style={styles.plan}>
        <SetupProgress completed={completed} />
        <View>
          {PLAN_DAYS.map((day, index) => (
            <View key={day.key}>
              {index > 0 && <Separator />}
              <PlanDay day={day} index={index} isReady={completed > index} />
            </View>
          ))}
        </View>
      </Card>
      <View>
        <Text variant="h4">They began, too</Text>
        {STARTS.slice(-shown).map(({ uid, person }, index) => (
          <StartRow
            key={uid}
            person={person}
            age={PROOF_AGE_LABELS[index] ?? 'earlier'}
            isExpanded={expanded === uid}
            onPress={() => setExpanded(expanded === uid ? null : uid)}
          />
        ))}
      </View>
      <ExampleNote>These people and programs are examples.</ExampleNote>
    </DemoPage>
  );
}

const styles = StyleSheet.create({ plan: { gap: spacing.md } });
