import type { GuidedRun } from '@corvanta/shared/src/running/GuidedRun';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Unbuilt } from '#/shell/chrome/Unbuilt';

export interface RunRecorderProps {
  accent: string;
  /** The activity that is chosen at first. */
  initialActivityId?: string | undefined;
  guidedRun?: GuidedRun | undefined;
}

/** Records runs, rides and walks on the map. */
export function RunRecorder({ accent }: RunRecorderProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t('Record')} />
      <Unbuilt
        line={phrase('Your run, ride or hike on the map as you go.')}
        accent={accent}
        icon={<Icon name="navigate-outline" size={44} color={accent} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
