import type { ChoiceQuestion } from '@corvanta/shared/src/chat/assistantCards';
import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import {
  collectClaudeChoiceAnswers,
  formatClaudeChoiceResponse,
  isClaudeChoiceComplete,
} from '../choiceAnswers';
import { recordsOf, textOf, textsOf } from './cardFields';
import { CardShell } from './CardShell';
import { ChoiceOption } from './ChoiceOption';

interface UserChoiceCardProps {
  card: ChatCard;
  accent: string;
  answered: boolean;
  onSubmit: (text: string) => void;
}

/** Questions of the assistant, one at a time. */
export function UserChoiceCard({ card, accent, answered, onSubmit }: UserChoiceCardProps) {
  const questions = recordsOf(card.questions).map((question) => ({
    prompt: textOf(question.prompt),
    allowMultiple: question.allowMultiple === true,
    options: textsOf(question.options),
  }));
  // Nobody asked for an offer, so one that was passed over isn't done.
  if (answered) return card.id === 'offer' ? null : <AnsweredChoiceCard questions={questions} />;
  return <OpenQuestions questions={questions} accent={accent} onSubmit={onSubmit} />;
}

interface OpenQuestionsProps {
  questions: readonly ChoiceQuestion[];
  accent: string;
  onSubmit: (text: string) => void;
}

function OpenQuestions({ questions, accent, onSubmit }: OpenQuestionsProps) {
  const { t } = useLocalization();
  const [current, setCurrent] = useState(0);
  const [picks, setPicks] = useState<Record<number, readonly string[]>>({});
  const [typed, setTyped] = useState<Record<number, string>>({});
  const question = questions[current];
  if (!question) return null;
  const { prompt, allowMultiple, options } = question;
  const picked = picks[current] ?? [];
  const answers = collectClaudeChoiceAnswers(questions, picks, typed);
  const isLast = current === questions.length - 1;
  const isAnswered = (answers[current]?.length ?? 0) > 0;
  // One question with one answer is answered by one press. Anything else can be written as a message.
  const isSimple = questions.length === 1 && !allowMultiple;

  const choose = (option: string) => {
    if (isSimple) return onSubmit(option);
    const others = picked.filter((one) => one !== option);
    const chosen = allowMultiple ? (others.length < picked.length ? others : [...picked, option]) : [option];
    setPicks({ ...picks, [current]: chosen });
  };
  return (
    <CardShell>
      {questions.length > 1 && <StepDots count={questions.length} current={current} accent={accent} />}
      <Text variant="label">{prompt}</Text>
      <View role={allowMultiple ? 'group' : 'radiogroup'} accessibilityLabel={prompt} style={styles.options}>
        {options.map((option) => (
          <ChoiceOption
            key={option}
            label={option}
            multiple={allowMultiple}
            selected={picked.includes(option)}
            accent={accent}
            onPress={() => choose(option)}
          />
        ))}
      </View>
      {!isSimple && (
        <>
          <FormInput
            key={current}
            accessibilityLabel={t('Another answer')}
            placeholder={t('Another answer')}
            value={typed[current] ?? ''}
            onChangeText={(text) => setTyped({ ...typed, [current]: text })}
            maxLength={1000}
          />
          <View style={styles.buttons}>
            {current > 0 && (
              <Button variant="secondary" title={t('Back')} onPress={() => setCurrent(current - 1)} />
            )}
            <View style={styles.next}>
              <Button
                title={isLast ? t('Send') : t('Next')}
                disabled={isLast ? !isClaudeChoiceComplete(questions, answers) : !isAnswered}
                onPress={() =>
                  isLast ? onSubmit(formatClaudeChoiceResponse(questions, answers)) : setCurrent(current + 1)
                }
              />
            </View>
          </View>
        </>
      )}
    </CardShell>
  );
}

function StepDots({ count, current, accent }: { count: number; current: number; accent: string }) {
  const { t } = useLocalization();
  const { border } = useThemeColors();
  return (
    <View
      accessible
      accessibilityLabel={t('Question {current} of {total}', { current: current + 1, total: count })}
      style={styles.steps}
    >
      {Array.from({ length: count }, (_none, place) => (
        <View
          key={place}
          style={[
            styles.step,
            { width: place === current ? 16 : 6, backgroundColor: place <= current ? accent : border },
          ]}
        />
      ))}
    </View>
  );
}

/** What has been asked, and takes no answer any more. */
function AnsweredChoiceCard({ questions }: { questions: readonly ChoiceQuestion[] }) {
  const { success } = useThemeColors();
  return (
    <CardShell>
      {questions.map(({ prompt }, place) => (
        <View key={`${place} ${prompt}`} style={styles.answered}>
          <Icon name="checkmark-circle" size={17} color={success} style={styles.tick} />
          <Text variant="label" color="textSecondary" style={styles.prompt}>
            {prompt}
          </Text>
        </View>
      ))}
    </CardShell>
  );
}

const styles = StyleSheet.create({
  options: { gap: spacing.sm },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  next: { flex: 1 },
  steps: { flexDirection: 'row', gap: 5 },
  step: { height: 6, borderRadius: 3 },
  answered: { flexDirection: 'row', gap: spacing.sm },
  tick: { marginTop: 1 },
  prompt: { flex: 1, fontSize: 14, lineHeight: 19 },
});
