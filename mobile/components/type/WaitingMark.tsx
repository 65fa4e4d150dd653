import { View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { Icon } from './Icon';

/** Says of something in a list that the server doesn't have it yet. */
export function WaitingMark({ size = 14 }: { size?: number }) {
  const { t } = useLocalization();
  return (
    <View {...drawingOf(t('Waits for a connection'))}>
      <Icon name="cloud-upload-outline" size={size} color="textTertiary" />
    </View>
  );
}
