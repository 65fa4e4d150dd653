import { useLocalization } from '#/lib/localization/useLocalization';
import { StudioIconButton } from './StudioIconButton';

/** The way out of a page of the studio. */
export function StudioBackButton({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <StudioIconButton
      icon="chevron-back"
      iconSize={24}
      surface="bare"
      accessibilityLabel={t('Back')}
      onPress={onPress}
    />
  );
}
