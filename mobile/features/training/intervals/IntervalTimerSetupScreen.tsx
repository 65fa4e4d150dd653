import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { IntervalTimerSetting } from '@corvanta/shared/src/training/intervals/standaloneTimer';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useRunningInterval } from './screen/useIntervalSession';
import { lastTimerSetup } from './setup/lastTimerSetup';
import { SettingInput } from './setup/SettingInput';
import { SettingPickerSheet } from './setup/SettingPickerSheet';
import { startGenericIntervalSession } from './startIntervals';

const SETTINGS: Record<IntervalTimerSetting, { label: Phrase; step: number }> = {
  rounds: { label: phrase('Rounds'), step: 1 },
  workSeconds: { label: phrase('Work'), step: 5 },
  restSeconds: { label: phrase('Rest'), step: 5 },
};
const ORDER = ['rounds', 'workSeconds', 'restSeconds'] as const;

/** Rounds of work and rest, set up in a few swipes. */
export function IntervalTimerSetupScreen() {
  useLeadToRunning();
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const navigation = useRootStackNavigation();
  const [config, setConfig] = useState(lastTimerSetup.getSnapshot);
  const [picked, setPicked] = useState<IntervalTimerSetting | null>(null);
  const { rounds, workSeconds, restSeconds } = config;
  const total = rounds * workSeconds + (rounds - 1) * restSeconds;
  const change = (setting: IntervalTimerSetting) => (value: number) =>
    setConfig((now) => ({ ...now, [setting]: value }));
  const start = () => {
    lastTimerSetup.set(config);
    const sessionId = startGenericIntervalSession({ ...config, color: colors.primary });
    navigation.replace('IntervalWorkout', { sessionId });
  };
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScreenHeader title={t('Interval Timer')} />
      <ScrollView contentContainerStyle={styles.page}>
        {ORDER.map((setting) => {
          const { label, step } = SETTINGS[setting];
          const value = config[setting];
          return (
            <View key={setting} style={styles.setting}>
              <Text variant="h4">{t(label)}</Text>
              <SettingInput
                label={t(label)}
                {...{ setting, step, value }}
                formattedValue={setting === 'rounds' ? String(value) : formatTimerDisplay(value)}
                backgroundColor={colors.surface}
                borderColor={colors.borderLight}
                textColor={colors.text}
                borderRadius={themeShape.radii.lg}
                onChange={change(setting)}
                onPress={() => setPicked(setting)}
              />
              {picked === setting && (
                <SettingPickerSheet
                  visible
                  title={t(label)}
                  {...{ setting, value }}
                  onClose={() => setPicked(null)}
                  onChange={change(setting)}
                />
              )}
            </View>
          );
        })}
        <Text color="textSecondary" align="center">
          {t('{time} in all. Swipe a value to change it, or tap it.', { time: formatTimerDisplay(total) })}
        </Text>
      </ScrollView>
      <BottomBar>
        <Button size="lg" icon="play" title={t('Start')} onPress={start} />
      </BottomBar>
    </View>
  );
}

/** The lock screen's card opens the timer that it shows, also when the app has to be started for it. */
function useLeadToRunning() {
  const navigation = useRootStackNavigation();
  const isWanted = Boolean(useRootRouteParams<'IntervalTimerSetup'>()?.running);
  const sessionId = useRunningInterval()?.sessionId;
  useEffect(() => {
    if (isWanted && sessionId) navigation.popTo('IntervalWorkout', { sessionId });
  }, [isWanted, navigation, sessionId]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: {
    ...pageColumn,
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing.xl,
    paddingTop: spacing.sm,
    paddingBottom: spacing.lg,
  },
  setting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.lg },
});
