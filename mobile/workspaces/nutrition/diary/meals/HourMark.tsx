import { Text } from '#/components/type/Text';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The hour in which the foods below were eaten. */
export function HourMark({ hour }: { hour: number }) {
  const { language } = useLocalization();
  return (
    <Text variant="caption" color="textTertiary">
      {new Date(2000, 0, 1, hour).toLocaleTimeString(toDeviceLocale(language), { hour: 'numeric' })}
    </Text>
  );
}
