import { useEffect } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { subscribePoopActivation } from '#/shell/visibility/poopUnlock';

/** Leads to the log of the smallest room once somebody has found it. */
export function DropsUnlockHost() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  useEffect(
    () =>
      subscribePoopActivation(() =>
        toast.success(t('You found it! 💩'), t('The log of the smallest room is yours.'), {
          label: t('Open'),
          onPress: () => navigation.navigate('FeatureHub', { feature: 'poop' }),
        }),
      ),
    [navigation, t],
  );
  return null;
}
