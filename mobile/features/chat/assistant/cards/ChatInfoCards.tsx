import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { StyleSheet, View } from 'react-native';
import { FoodLogCard } from './FoodLogCard';
import { GoalUpdateCard } from './GoalUpdateCard';
import { MealPlanCard } from './MealPlanCard';
import { PoopUnlockCard } from './PoopUnlockCard';
import { RouteCard } from './RouteCard';
import { TrainingOptionsCard } from './TrainingOptionsCard';
import { UserChoiceCard } from './UserChoiceCard';

interface ChatInfoCardsProps {
  cards: readonly ChatCard[];
  accent: string;
  /** The person has written something since. */
  choiceAnswered: boolean;
  onSubmitChoice: (text: string) => void;
}

/** What the assistant shows below its words. */
export const ChatInfoCards = ({ cards, ...props }: ChatInfoCardsProps) => (
  <View style={styles.cards}>
    {cards.map((card, place) => (
      <InfoCard key={typeof card.id === 'string' ? card.id : place} card={card} {...props} />
    ))}
  </View>
);

function InfoCard({
  card,
  accent,
  choiceAnswered,
  onSubmitChoice,
}: Omit<ChatInfoCardsProps, 'cards'> & { card: ChatCard }) {
  switch (card.type) {
    case 'foodLog':
      return <FoodLogCard card={card} accent={accent} />;
    case 'route':
      return <RouteCard card={card} accent={accent} />;
    case 'mealPlan':
      return <MealPlanCard card={card} accent={accent} />;
    case 'userChoice':
      return (
        <UserChoiceCard card={card} accent={accent} answered={choiceAnswered} onSubmit={onSubmitChoice} />
      );
    case 'poopUnlock':
      return <PoopUnlockCard card={card} />;
    case 'trainingOptions':
      return (
        <TrainingOptionsCard
          card={card}
          accent={accent}
          answered={choiceAnswered}
          onSendPrompt={onSubmitChoice}
        />
      );
    default:
      return <GoalUpdateCard card={card} accent={accent} />;
  }
}

const styles = StyleSheet.create({ cards: { marginTop: 8, gap: 8, maxWidth: '100%' } });
