/*
 * Offers three ways to be reminded as a group of radio options, with exactly one chosen at a time.
 * Each option is an OptionShell with a LoudnessBar inside, and the widget also shows a preview.
 * The choice is kept in local state and only changes which answer the footer gives; nothing is
 * stored or scheduled here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { SectionHeading } from '../../kit/SectionHeading';
import { useFillProgress } from '../../kit/useFillProgress';
import { LoudnessBar } from './LoudnessBar';
import { OptionShell } from './OptionShell';
import { SilentWidget } from './SilentWidget';

const ACCENT = '#0F766E';

/**
 * The array order is the order on screen, and the heading promises "from silent to loud", so keep
 * loudness rising: 0, 0.25, 0.6. A loudness of 0 leaves the track empty.
 */
const OPTIONS = [
  {
    key: 'widget',
    title: 'A widget',
    note: 'Your week on the home screen. It never makes a sound.',
    loudness: 0,
    answer: 'The widget would wait on your home screen.',
  },
  {
    key: 'sunday',
    title: 'A note on Sundays',
    note: 'One line about your week, without a sound.',
    loudness: 0.25,
    answer: 'One silent line each Sunday, and no other.',
  },
  {
    key: 'day',
    title: 'A nudge on your days',
    note: 'Half an hour before you like to train.',
    loudness: 0.6,
    answer: 'A nudge on the days that you choose.',
  },
] as const;

/** For those who have switched reminders off: how loud each way is, the quietest first. */
export function QuietWinbackDemo({ onClose }: { onClose: () => void }) {
  // The type is the union of the keys in OPTIONS, so a misspelt key doesn't compile.
  const [chosen, setChosen] = useState<(typeof OPTIONS)[number]['key']>('widget');
  // One progress value is shared by all three bars, so they fill together, and choosing another
  // option doesn't create a new one.
  const progress = useFillProgress();
  const answer = OPTIONS.find(({ key }) => key === chosen)?.answer ?? '';
  return (
    <DemoPage
      onClose={onClose}
      title="As quiet as you like"
      lead="Notifications are off, and that is fine. How would you like to hear of your week?"
      footer={
        <NextStep
          label="Keep it like that"
          answer={`${answer} In this example, nothing was changed.`}
          onClose={onClose}
        />
      }
    >
      <View>
        <SectionHeading>From silent to loud</SectionHeading>
        <View role="radiogroup" style={styles.options}>
          {OPTIONS.map(({ key, title, note, loudness }) => (
            <OptionShell
              key={key}
              title={title}
              note={note}
              selected={chosen === key}
              onPress={() => setChosen(key)}
            >
              {key === 'widget' && <SilentWidget accent={ACCENT} />}
              <LoudnessBar fraction={loudness} color={ACCENT} progress={progress} />
            </OptionShell>
          ))}
        </View>
      </View>
    </DemoPage>
  );
}

const styles = StyleSheet.create({ options: { gap: spacing.md } });
