import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { intervalSoundSettings } from '#/lib/workout-sounds/intervalSoundSettings';
import { playIntervalBeginFeedback } from '#/lib/workout-sounds/workoutSounds';
import { canSpeak, say } from '#/platform/speech/speaking';

/** What is heard of timed training. Each choice is heard at once. */
export function IntervalSoundSettingsSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t, language } = useLocalization();
  const { isOn, speaksNames } = useExternalStore(intervalSoundSettings);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Timer sounds')}>
      <SettingsSwitchRow
        title={t('Sounds')}
        value={isOn}
        onValueChange={(next) => {
          intervalSoundSettings.update((now) => ({ ...now, isOn: next }));
          if (next) void playIntervalBeginFeedback();
        }}
      />
      {canSpeak() && (
        <SettingsSwitchRow
          title={t('Say the next exercise')}
          value={isOn && speaksNames}
          disabled={!isOn}
          onValueChange={(next) => {
            intervalSoundSettings.update((now) => ({ ...now, speaksNames: next }));
            if (next) void say(t('Push-ups'), { language }).catch(() => undefined);
          }}
        />
      )}
    </BottomSheet>
  );
}
