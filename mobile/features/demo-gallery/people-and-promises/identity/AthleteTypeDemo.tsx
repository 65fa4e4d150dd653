import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { Card } from '#/components/kit/Card';
import { PillBadge } from '#/components/pill/PillBadge';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoButton } from '../../kit/DemoButton';
import { DemoGlyph } from '../../kit/DemoGlyph';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { NextStep } from '../../kit/NextStep';
import { ATHLETE_ACCENT, ATHLETES, type AthleteType, type TraitKey } from './athletes.table';
import { TraitRow } from './TraitRow';
import { useReveal } from './useReveal';

const [BEST] = ATHLETES;

/** A type is a way to begin, and nobody has to keep theirs. */
export function AthleteTypeDemo({ onClose }: { onClose: () => void }) {
  const [selected, select] = useState(BEST);
  const [isRevealed, setRevealed] = useState(false);
  const { progress, pulse } = useReveal(isRevealed);
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.06 * pulse.value }] }));
  const opening = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: 18 * (1 - progress.value) }],
  }));
  if (!isRevealed || !selected) {
    return (
      <DemoPage
        onClose={onClose}
        title="How do you like to train?"
        lead="Your answers point to a style. It decides where your plan begins, not where it ends."
        footer={<DemoButton title="Show me" onPress={() => setRevealed(true)} />}
      >
        <Animated.View aria-hidden style={[styles.secret, breathing]}>
          <Icon name="sparkles" size={72} color="#ffffff" />
        </Animated.View>
        <ExampleNote>An example, with made-up answers.</ExampleNote>
      </DemoPage>
    );
  }
  const { name, glyph, line, plan, traits } = selected;
  return (
    <DemoPage
      onClose={onClose}
      title={name}
      lead={line}
      footer={
        <NextStep
          label={`Begin with “${plan.name}”`}
          answer="You can switch at any time. In this example, no plan has begun."
          onClose={onClose}
        />
      }
    >
      <Animated.View style={opening}>
        <Card style={styles.profile}>
          <View style={styles.head}>
            <DemoGlyph size={48}>
              <Icon name={glyph} size={34} color="#ffffff" />
            </DemoGlyph>
            <View style={styles.grow}>
              <Text variant="h4">{plan.name}</Text>
              <View style={styles.stats}>
                <ThemedMiniStat icon="calendar-outline" label={plan.days} />
                <ThemedMiniStat icon="time-outline" label={plan.minutes} />
              </View>
            </View>
          </View>
          <View>
            {(Object.keys(traits) as TraitKey[]).map((key) => (
              <TraitRow key={key} traitKey={key} value={traits[key]} />
            ))}
          </View>
        </Card>
      </Animated.View>
      <View style={styles.list}>
        <Text variant="h4">More like this?</Text>
        {ATHLETES.map((type, index) => (
          <StaggeredFadeIn key={type.id} index={index} perItemDelay={50}>
            <TypeRow type={type} isSelected={type.id === selected.id} onSelect={select} />
          </StaggeredFadeIn>
        ))}
      </View>
    </DemoPage>
  );
}

const ThemedMiniStat = (stat: { icon: IconName; label: string }) => <PillBadge size="sm" {...stat} />;

interface TypeRowProps {
  type: AthleteType;
  isSelected: boolean;
  onSelect: (type: AthleteType) => void;
}

function TypeRow({ type, isSelected, onSelect }: TypeRowProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={`${type.name}, ${type.match} percent match`}
      accessibilityState={{ selected: isSelected }}
      haptic="none"
      onPress={() => onSelect(type)}
      style={[
        styles.type,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: colors.card,
          borderColor: isSelected ? ATHLETE_ACCENT : colors.borderLight,
        },
      ]}
    >
      <DemoGlyph size={34}>
        <Icon name={type.glyph} size={18} color="#ffffff" />
      </DemoGlyph>
      <View style={styles.grow}>
        <Text variant="label" numberOfLines={1}>
          {type.name}
        </Text>
        <Text variant="bodySmall" numberOfLines={1} color="textTertiary">
          {type.plan.name}
        </Text>
      </View>
      <Text variant="numberSmall" color={isSelected ? ATHLETE_ACCENT : 'textSecondary'}>
        {type.match}%
      </Text>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  secret: {
    alignSelf: 'center',
    width: 180,
    height: 180,
    marginVertical: spacing['2xl'],
    borderRadius: 90,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ATHLETE_ACCENT,
  },
  profile: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1, gap: spacing.xs },
  stats: { flexDirection: 'row', gap: spacing.sm },
  list: { gap: spacing.sm },
  type: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
  },
});
