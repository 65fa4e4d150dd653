import type { FoodLogCard, TrainingOptionsCard } from '@corvanta/shared/src/chat/assistantCards';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MessageExtras } from '#/features/chat/assistant/MessageExtras';
import { useChatLook } from '#/features/chat/conversation/useChatLook';
import { PEOPLE } from '../../kit/people';
import { Reveal } from '../../page-kit/Reveal';

const TRAINING: TrainingOptionsCard = {
  id: 'training',
  type: 'trainingOptions',
  options: [
    {
      kind: 'program',
      title: 'Upper body',
      subtitle: 'Day 5 of your program',
      prompt: 'I’ll go on with my program.',
    },
    {
      kind: 'today',
      title: 'Today’s workout',
      subtitle: 'Made for you, waiting in Train',
      prompt: 'I’ll do today’s workout.',
    },
    {
      kind: 'friend',
      title: 'Legs and core',
      subtitle: PEOPLE.priya.name,
      pictureUrl: PEOPLE.priya.uri,
      prompt: `I’ll do what ${PEOPLE.priya.name} did.`,
    },
  ],
};

const MEAL: FoodLogCard = {
  id: 'meal',
  type: 'foodLog',
  title: 'Breakfast',
  rows: [
    { label: 'Boiled egg', value: '2 large' },
    { label: 'Wholemeal toast', value: '1 slice' },
  ],
  // Two eggs of 50 g, and 25 g of toast.
  macros: { calories: 232, proteinG: 17, carbsG: 14, fatG: 12, dayCalories: 232, dayCalorieGoal: 2200 },
  date: '',
};

/** What to train, as Ziv asks it. The pick goes nowhere. */
export function TrainingSample() {
  const { mine, theirs } = useChatLook();
  const [picked, setPicked] = useState<string | null>(null);
  return (
    <Reveal style={styles.talk}>
      <Bubble text="What should I train today?" ground={mine} isMine />
      <Bubble text="Pick one, and it is ready to start." ground={theirs} />
      <MessageExtras
        message={{ cards: [{ ...TRAINING }] }}
        choiceAnswered={picked !== null}
        onSubmitChoice={setPicked}
      />
      {picked && <Bubble text={picked} ground={mine} isMine />}
    </Reveal>
  );
}

/** A meal that Ziv has understood. Its card leads into no diary. */
export function MealSample() {
  const { mine } = useChatLook();
  return (
    <Reveal style={styles.talk}>
      <Bubble text="Two eggs and wholemeal toast for breakfast" ground={mine} isMine />
      <View style={styles.still}>
        <MessageExtras message={{ cards: [{ ...MEAL }] }} choiceAnswered onSubmitChoice={setNothing} />
      </View>
    </Reveal>
  );
}

const setNothing = () => {};

const Bubble = ({ text, ground, isMine = false }: { text: string; ground: string; isMine?: boolean }) => (
  <View style={[styles.bubble, { backgroundColor: ground }, isMine && styles.mine]}>
    <Text variant="bodyLarge">{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  talk: { gap: spacing.sm, alignItems: 'flex-start' },
  bubble: { maxWidth: '88%', borderRadius: 18, paddingHorizontal: 14, paddingVertical: 10 },
  mine: { alignSelf: 'flex-end' },
  still: { pointerEvents: 'none' },
});
