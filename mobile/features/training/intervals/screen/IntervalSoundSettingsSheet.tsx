import type { IntervalSoundMode } from '@corvanta/shared/src/training/intervals/intervalCues';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { preview } from '#/lib/workout-sounds/intervalCues';
import {
  type IntervalSoundSettings,
  intervalSoundSettings,
} from '#/lib/workout-sounds/intervalSoundSettings';
import { SoundModeRow } from './SoundModeRow';

const MODES: Record<IntervalSoundMode, { title: Phrase; description: Phrase }> = {
  voice: { title: phrase('Voice'), description: phrase('A coach tells you when to go and when to rest.') },
  tones: { title: phrase('Tones'), description: phrase('Short sounds, each for one thing.') },
};

const VOICES: Record<VoiceGender, Phrase> = { female: phrase('Female'), male: phrase('Male') };

/** Stored first, because a preview plays what is stored. */
const choose = (change: Partial<IntervalSoundSettings>) =>
  void intervalSoundSettings.update((now) => ({ ...now, ...change }));

/** What is heard of timed training. Each choice is heard at once. */
export function IntervalSoundSettingsSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useLocalization();
  const { isOn, mode, voice, speaksNames, keepsGoing, lowersMusic } = useExternalStore(intervalSoundSettings);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Timer sounds')}>
      <SettingsSwitchRow
        title={t('Sounds')}
        value={isOn}
        onValueChange={(next) => {
          choose({ isOn: next });
          if (next) void preview.mode(mode);
        }}
      />
      <View role="radiogroup">
        {(['voice', 'tones'] as const).map((one) => (
          <SoundModeRow
            key={one}
            title={t(MODES[one].title)}
            description={t(MODES[one].description)}
            isSelected={one === mode}
            isDisabled={!isOn}
            onPress={() => {
              choose({ mode: one });
              void preview.mode(one);
            }}
          />
        ))}
      </View>
      <View style={styles.voice}>
        <Text variant="bodyLarge" style={styles.label}>
          {t('Speaker')}
        </Text>
        <View style={styles.control}>
          <SegmentedControl
            items={(['female', 'male'] as const).map((value) => ({ value, label: t(VOICES[value]) }))}
            value={voice}
            onChange={(value) => {
              choose({ voice: value === 'male' ? 'male' : 'female' });
              if (isOn) void preview.voice();
            }}
          />
        </View>
      </View>
      <SettingsSwitchRow
        title={t('Say the next exercise')}
        value={isOn && speaksNames}
        disabled={!isOn}
        onValueChange={(next) => {
          choose({ speaksNames: next });
          if (next) void preview.names();
        }}
      />
      <SettingsSwitchRow
        title={t('Encourage me during long work')}
        value={isOn && keepsGoing}
        disabled={!isOn}
        onValueChange={(next) => {
          choose({ keepsGoing: next });
          if (next) preview.keepGoing();
        }}
      />
      <SettingsSwitchRow
        title={t('Lower other music meanwhile')}
        value={isOn && lowersMusic}
        disabled={!isOn}
        onValueChange={(next) => choose({ lowersMusic: next })}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  voice: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, padding: spacing.lg },
  label: { flex: 1 },
  control: { width: 180 },
});
