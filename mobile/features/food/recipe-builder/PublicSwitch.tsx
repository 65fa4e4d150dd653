import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PublicSwitchProps {
  value: boolean;
  onChange: (isPublic: boolean) => void;
}

/** Whether a recipe is there for everybody. */
export function PublicSwitch({ value, onChange }: PublicSwitchProps) {
  const { t } = useLocalization();
  return (
    <Card padding="px-0 py-0">
      <SettingsSwitchRow
        title={t('Share with everybody')}
        description={t('People find it among the recipes.')}
        value={value}
        onValueChange={onChange}
      />
    </Card>
  );
}
