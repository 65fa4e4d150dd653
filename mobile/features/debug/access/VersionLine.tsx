import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { appBuild, appVersion } from '#/platform/app-info/appInfo';
import { countQuickTap, NO_TAPS } from '#/utils/quickTaps';
import { askForDebugCode } from '#/shell/requests/debugKeypad';

/** The app's version. Whoever builds the app taps it five times. */
export function VersionLine() {
  const { t } = useLocalization();
  const taps = useRef(NO_TAPS);
  const tap = () => {
    const { state, isEnough } = countQuickTap(taps.current, Date.now());
    taps.current = state;
    if (isEnough) askForDebugCode();
  };
  const version = appBuild ? `${appVersion} (${appBuild})` : appVersion;
  return (
    <Text
      variant="caption"
      color="textTertiary"
      align="center"
      onPress={tap}
      suppressHighlighting
      style={styles.line}
    >
      {t('Version {version}', { version })}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { alignSelf: 'center', padding: spacing.lg } });
