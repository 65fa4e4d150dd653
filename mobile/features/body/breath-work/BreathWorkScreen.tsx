import {
  buildBreathingSteps,
  phaseInstruction,
  phaseLabel,
  streakOn,
} from '@corvanta/shared/src/body/breathing';
import {
  BREATHING_PATTERNS,
  type NamedBreathingPattern,
} from '@corvanta/shared/src/body/breathingPatterns.table';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BreathWorkIcon } from '#/components/brand/BreathWorkIcon';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Stepper } from '#/components/pickers/Stepper';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { BreathingCircle } from './BreathingCircle';
import { breathingStats, countBreathingSession } from './breathingStats';
import { useBreathingSession } from './useBreathingSession';

type Showing = { at: 'choosing' } | { at: 'breathing' } | { at: 'done' };

/** Guided breathing: choose a pattern, then follow the circle. */
export function BreathWorkScreen() {
  const [view, setView] = useState<Showing>({ at: 'choosing' });
  const [pattern, setPattern] = useState<NamedBreathingPattern>(FIRST);
  const [rounds, setRounds] = useState(FIRST.defaultRounds);
  if (view.at === 'breathing') {
    return (
      <Session
        pattern={pattern}
        rounds={rounds}
        onFinished={() => {
          haptics.success();
          countBreathingSession();
          setView({ at: 'done' });
        }}
        onStop={() => setView({ at: 'choosing' })}
      />
    );
  }
  return (
    <Choice
      pattern={pattern}
      rounds={rounds}
      hasFinished={view.at === 'done'}
      onChoose={(next) => {
        setPattern(next);
        setRounds(next.defaultRounds);
      }}
      onRounds={setRounds}
      onStart={() => setView({ at: 'breathing' })}
    />
  );
}

const FIRST = BREATHING_PATTERNS[0] as NamedBreathingPattern;
const MOST_ROUNDS = 40;
const MINUTE_MS = 60_000;

interface ChoiceProps {
  pattern: NamedBreathingPattern;
  rounds: number;
  hasFinished: boolean;
  onChoose: (pattern: NamedBreathingPattern) => void;
  onRounds: (rounds: number) => void;
  onStart: () => void;
}

function Choice({ pattern, rounds, hasFinished, onChoose, onRounds, onStart }: ChoiceProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const stats = useExternalStore(breathingStats);
  const { totalSessions } = stats;
  const streak = streakOn(stats, toLocalYmd(useNow(MINUTE_MS)));
  const seconds = buildBreathingSteps(pattern, rounds).reduce((sum, step) => sum + step.seconds, 0);
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Breath work')} />
      <ScrollView contentContainerStyle={styles.page}>
        {totalSessions > 0 && (
          <Card style={styles.stats}>
            <BreathWorkIcon size={40} color={pattern.color} />
            <View style={styles.grow}>
              <Text variant="h4">{hasFinished ? t('Well done') : t('Keep breathing')}</Text>
              <Text color="textSecondary">
                {[
                  totalSessions === 1 ? t('1 session') : t('{count} sessions', { count: totalSessions }),
                  streak === 1 && t('1 day in a row'),
                  streak > 1 && t('{count} days in a row', { count: streak }),
                ]
                  .filter(Boolean)
                  .join(' · ')}
              </Text>
            </View>
          </Card>
        )}
        <View role="radiogroup" accessibilityLabel={t('Pattern')} style={styles.patterns}>
          {BREATHING_PATTERNS.map((one) => (
            <ChoiceRow
              key={one.key}
              label={t(one.name)}
              detail={t(one.line)}
              selected={one.key === pattern.key}
              onPress={() => onChoose(one)}
              picture={<BreathWorkIcon size={32} color={one.color} />}
            />
          ))}
        </View>
        <Stepper
          size="lg"
          label={t('Rounds')}
          text={String(rounds)}
          unit={t('rounds, about {minutes} min', { minutes: Math.max(1, Math.round(seconds / 60)) })}
          isLeast={rounds <= 1}
          isMost={rounds >= MOST_ROUNDS}
          onStep={(direction) => onRounds(rounds + direction)}
        />
        {pattern.caution && (
          <Text variant="bodySmall" color="textSecondary">
            {t(pattern.caution)}
          </Text>
        )}
      </ScrollView>
      <BottomBar>
        <Button size="lg" icon="play" title={t('Start')} onPress={onStart} />
      </BottomBar>
    </View>
  );
}

interface SessionProps {
  pattern: NamedBreathingPattern;
  rounds: number;
  onFinished: () => void;
  onStop: () => void;
}

/** A calm, dark room in every theme. */
const ROOM = '#0B1020';
const INK = '#F8FAFC';

function Session({ pattern, rounds, onFinished, onStop }: SessionProps) {
  const { t } = useLocalization();
  useStatusBarText('light');
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { step, startedAt, goOn } = useBreathingSession(pattern, rounds, onFinished);
  const now = useNow(250).getTime();
  if (!step) return <View style={[styles.screen, { backgroundColor: ROOM }]} />;
  const passed = Math.max(0, (now - startedAt) / 1000);
  const seconds = step.untilTap ? Math.floor(passed) : Math.max(1, Math.ceil(step.seconds - passed));
  const instruction = phaseInstruction(step);
  return (
    <Pressable
      accessibilityRole={step.untilTap ? 'button' : 'none'}
      accessibilityLabel={step.untilTap ? t('Breathe again') : undefined}
      onPress={goOn}
      style={[styles.session, { paddingTop: top + spacing.xl, paddingBottom: bottom + spacing.xl }]}
    >
      <Text color={colorWithOpacity(INK, 0.7)}>
        {step.breathNumber
          ? t('Round {round} of {rounds} · breath {breath} of {breaths}', {
              round: step.round,
              rounds: step.totalRounds,
              breath: step.breathNumber,
              breaths: step.totalBreaths ?? 0,
            })
          : t('Round {round} of {rounds}', { round: step.round, rounds: step.totalRounds })}
      </Text>
      <BreathingCircle
        step={step}
        startedAt={startedAt}
        color={pattern.color}
        size={Math.min(width - 2 * spacing.lg, height * 0.5, 460)}
      >
        <Text variant="h2" color={INK} accessibilityLiveRegion="polite">
          {t(phaseLabel(step))}
        </Text>
        <Text variant="number" color={colorWithOpacity(INK, 0.8)}>
          {String(seconds)}
        </Text>
      </BreathingCircle>
      <View style={styles.foot}>
        <Text
          variant="bodyLarge"
          color={colorWithOpacity(INK, 0.8)}
          align="center"
          style={styles.instruction}
        >
          {instruction ? t(instruction) : ' '}
        </Text>
        <Button variant="outline" textColor={INK} title={t('End session')} onPress={onStop} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  stats: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1 },
  patterns: { gap: spacing.sm },
  session: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
    backgroundColor: ROOM,
  },
  foot: { gap: spacing.xl, alignItems: 'center', alignSelf: 'stretch' },
  instruction: { minHeight: 44 },
});
