import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { readPhotos } from '../meal-tray/readPhotos';
import { PhotoCapture } from './PhotoCapture';

/** Photographs a plate. The photos are read while the person goes on. */
export function PhotoScanScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Photo of your meal')} />
      <PhotoCapture
        invitation={t('Photograph your plate, and its foods are read.')}
        hintLabel={t('What can’t be seen')}
        hintPlaceholder={t('Anything that can’t be seen? “Fried in butter”')}
        readLabel={t('Read')}
        onRead={(photos, hint) => {
          void readPhotos(photos, hint);
          navigation.goBack();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
