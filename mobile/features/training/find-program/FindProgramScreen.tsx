import { isAnswered, visibleQuestions } from '@corvanta/shared/src/training/find-program/findProgramFlow';
import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import {
  answerSetup,
  continueFindProgram,
  endFindProgram,
  findProgramRecord,
  goToSetupQuestion,
  openFindProgram,
} from './findProgram';
import { ProgramPicks } from './picks/ProgramPicks';
import { ProfileQuestion } from './questions/ProfileQuestion';
import { QuestionDots } from './questions/QuestionDots';
import { SetupQuestion } from './questions/SetupQuestion';
import { QUESTION_TEXTS } from './questionTexts.table';

/** These can be passed without an answer. */
const OPTIONAL = ['around', 'birthDate'];

/** Finds a program for somebody without a plan: a few questions, then shelves of what fits. */
export function FindProgramScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const record = useExternalStore(findProgramRecord);
  const profile = useAuth().authData?.userInfo.userPrivateMeta;
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => void openFindProgram(profile), [profile]);
  useEffect(
    () => scroll.current?.scrollTo({ y: 0, animated: false }),
    [record?.questionIndex, record?.phase],
  );
  if (!record) return <View style={[styles.screen, { backgroundColor: background }]} />;

  const { answers, questionIndex, phase } = record;
  const questions = visibleQuestions(record);
  const question = phase === 'questions' ? questions[questionIndex] : undefined;
  const texts = question && QUESTION_TEXTS[question];
  const end = () => {
    navigation.navigate('MainTabs', { screen: 'WorkoutTab' });
    endFindProgram();
  };
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Find a program')} />
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {question && texts ? (
          <>
            <QuestionDots count={questions.length} current={questionIndex} />
            <View style={styles.texts}>
              <Text variant="h2">{t(texts.title)}</Text>
              <Text color="textSecondary">{t(texts.hint)}</Text>
            </View>
            {question === 'where' || question === 'focus' || question === 'around' ? (
              <SetupQuestion
                question={question}
                label={t(texts.title)}
                answers={answers}
                onChange={answerSetup}
                onNoteFocus={() => scroll.current?.scrollToEnd()}
              />
            ) : (
              <ProfileQuestion
                question={question}
                label={t(texts.title)}
                answers={answers}
                onChange={answerSetup}
              />
            )}
          </>
        ) : (
          <ProgramPicks answers={answers} />
        )}
      </ScrollView>
      <BottomBar row>
        {question ? (
          <>
            {questionIndex > 0 && (
              <Button
                size="lg"
                variant="secondary"
                title={t('Back')}
                onPress={() => goToSetupQuestion(questionIndex - 1)}
              />
            )}
            <Button
              flex={1}
              size="lg"
              title={questionIndex === questions.length - 1 ? t('Show programs') : t('Next')}
              disabled={!isAnswered(question, answers) && !OPTIONAL.includes(question)}
              onPress={() => continueFindProgram()}
            />
          </>
        ) : (
          <>
            <Button
              flex={1}
              size="lg"
              variant="secondary"
              title={t('Change answers')}
              onPress={() => goToSetupQuestion(0)}
            />
            <Button flex={1} size="lg" variant="secondary" title={t('Done')} onPress={end} />
          </>
        )}
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, flexGrow: 1, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing.md },
  texts: { gap: spacing.xs },
});
