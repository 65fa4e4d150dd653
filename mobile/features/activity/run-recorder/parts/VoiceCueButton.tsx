import { RUN_COACH_PROFILE } from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { VoiceCueSetting } from '../../run-cues/voiceCueSetting';
import { GlassChip } from './GlassChip';
import { MAP_CHROME } from './mapChrome';

interface VoiceCueButtonProps {
  setting: VoiceCueSetting;
  /** During a guided run the voice is a coach's. */
  coach: boolean;
  onPress: () => void;
}

/** Whether something is said on the way, and by whom. */
export function VoiceCueButton({ setting, coach, onPress }: VoiceCueButtonProps) {
  const { t } = useLocalization();
  const { name } = RUN_COACH_PROFILE;
  const isOff = setting === 'off';
  const text = isOff ? t('Voice off') : coach ? t('Coach: {name}', { name }) : t('Voice: {name}', { name });
  return (
    <GlassChip
      leading={<Icon name={isOff ? 'volume-mute' : 'volume-high'} size={18} color={MAP_CHROME.ink} />}
      text={text}
      accessibilityLabel={t('{text}. Tap to change the voice cue setting.', { text })}
      onPress={onPress}
    />
  );
}
