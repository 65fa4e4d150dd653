import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { Button } from '#/components/kit/Button';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { PhotoCapture } from '../../photo-scan/PhotoCapture';
import { ScanReview } from './ScanReview';
import { usePantryScan } from './usePantryScan';

const BACKDROP = '#000000';
const INK = '#FFFFFF';
const PANEL = '#1F1F1F';

/** Photos are checked on the same dark ground on which they are taken. */
const DARKROOM = {
  background: BACKDROP,
  card: PANEL,
  surface: '#363636',
  text: INK,
  textSecondary: 'rgba(255,255,255,0.72)',
  textTertiary: 'rgba(255,255,255,0.6)',
  border: 'rgba(255,255,255,0.24)',
  borderLight: 'transparent',
};

/** Photographs the food at home, and puts what was recognised into the pantry. */
export const PantryScanScreen = () => (
  <FixedDarkTheme colors={DARKROOM}>
    <PantryScan />
  </FixedDarkTheme>
);

function PantryScan() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { alertProps, showAlert } = useAlertDialog();
  const { scan, items, isReading, isApplying, error, analyze, apply, changeItem, startAnew } =
    usePantryScan();
  useStatusBarText('light');
  const isChecking = scan !== null && !scan.rejected;
  const count = items.filter(({ included }) => included).length;

  const save = async () => {
    try {
      const refill = await apply();
      if (!refill) return;
      const { refilledCount, addedCount } = refill;
      haptics.success();
      const changes = [
        refilledCount > 0 && t('{count} refilled', { count: refilledCount }),
        addedCount > 0 && t('{count} added', { count: addedCount }),
      ];
      showAlert({
        title: t('Pantry updated'),
        description: changes.filter(Boolean).join(' · ') || t('No changes were needed.'),
        onClose: () => navigation.goBack(),
      });
    } catch (failure) {
      showAlert({
        title: t('Could not update pantry'),
        description: getErrorMessage(failure, t('Something went wrong.')),
      });
    }
  };

  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('Your pantry')} onBack={isChecking ? startAnew : undefined} />
      {/* The photos stay, so that another one can be taken. */}
      <View style={[styles.fill, isChecking && styles.away]}>
        <PhotoCapture
          invitation={t('Photograph your fridge and cupboards, up to three photos.')}
          hintLabel={t('What can’t be seen')}
          hintPlaceholder={t('Anything that can’t be seen? “1 kg flour in the tin”')}
          readLabel={t('Read')}
          isReading={isReading}
          error={error ?? (scan?.rejected ? t('No food was seen in these photos.') : null)}
          onRead={analyze}
        />
      </View>
      {isChecking && (
        <>
          <ScanReview scan={scan} items={items} onChange={changeItem} />
          <BottomBar>
            <Button
              size="lg"
              icon="checkmark"
              title={t(
                count === 1 ? 'Put {count} food into the pantry' : 'Put {count} foods into the pantry',
                {
                  count,
                },
              )}
              disabled={count === 0}
              loading={isApplying}
              onPress={save}
            />
          </BottomBar>
        </>
      )}
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: BACKDROP },
  fill: { flex: 1 },
  away: { display: 'none' },
});
