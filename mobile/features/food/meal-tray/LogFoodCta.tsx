import { DockedCta } from '#/components/docked/DockedCta';
import { useLocalization } from '#/lib/localization/useLocalization';

interface LogFoodCtaProps {
  accent?: string | undefined;
  onPress: () => unknown;
}

export function LogFoodCta({ accent, onPress }: LogFoodCtaProps) {
  const { t } = useLocalization();
  return <DockedCta docked title={t('Log food')} icon="add" accent={accent} onPress={onPress} />;
}
