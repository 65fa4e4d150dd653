import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { workoutStreakMilestoneInfo } from '@corvanta/shared/src/training/streaks/workoutStreak';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CelebrationEntry } from '../celebrations/CelebrationEntry';
import { CelebrationOverlayHost } from '../celebrations/CelebrationOverlayHost';
import { CELEBRATIONS, findCelebration, workoutStreakCelebration } from '../celebrations/celebrations';
import { Button } from '../kit/Button';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const address = new URLSearchParams(globalThis.location?.search);
const days = Number(address.get('days') ?? 12);
const key = address.get('effect');

/** Plays every effect: `?section=Celebrations&effect=bass-drop&days=365&reduced=1`. */
export function CelebrationSamples() {
  const { background } = useThemeColors();
  const [shown, setShown] = useState(key ? findCelebration(key) : null);
  const close = useCallback(() => setShown(null), []);
  return (
    <View style={{ flex: 1, backgroundColor: background }}>
      <ScrollView contentContainerStyle={{ padding: spacing.lg, gap: spacing.sm }}>
        <Text variant="h3">Celebrations</Text>
        <Button title={`${days} days`} onPress={() => setShown(workoutStreakCelebration(days))} />
        {CELEBRATIONS.map((entry) => (
          <Button key={entry.key} variant="secondary" title={entry.key} onPress={() => setShown(entry)} />
        ))}
      </ScrollView>
      {shown && (
        <CelebrationOverlayHost
          entry={address.has('reduced') ? toStill(shown) : shown}
          info={workoutStreakMilestoneInfo(days, inEnglish)}
          onDone={close}
        />
      )}
    </View>
  );
}

const stills = new Map<string, CelebrationEntry>();

/** The effect as people see it whose system asks for less motion. */
function toStill({ key: name, component: Effect }: CelebrationEntry): CelebrationEntry {
  const still = stills.get(name) ?? {
    key: name,
    component: (props) => <Effect {...props} reducedMotion />,
  };
  stills.set(name, still);
  return still;
}
