import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onBackButton } from '#/platform/back-button/backButton';
import { PressTarget } from '../press/PressTarget';
import { setRailTabsExpanded } from '../two-pane/railTabsExpanded';

/** Covers the screen while the rail's tabs are unfolded. A press on it, or the back button, folds them. */
export function RailTabsBackdrop() {
  const { t } = useLocalization();
  useEffect(() => {
    const stop = onBackButton(() => {
      fold();
      return true;
    });
    return () => {
      stop();
      fold(); // the window may have been turned
    };
  }, []);
  return <PressTarget accessibilityLabel={t('Close')} onPress={fold} style={styles.backdrop} />;
}

const fold = () => setRailTabsExpanded(false);

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, zIndex: 12 } });
