import { cleanMonogram } from '@corvanta/shared/src/gyms/orgFields';
import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GymMark } from '#/features/gyms/marks/GymMark';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { gymLogoDataUri } from './gymLogoDataUri';

interface LogoFieldProps {
  logo: string;
  onChange: (logo: string) => void;
  accent: string;
  monogram: string;
}

/** A gym's logo. Until it has one, its letters on its colour stand in. */
export function LogoField({ logo, onChange, accent, monogram }: LogoFieldProps) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const choose = () =>
    guard(async () => {
      try {
        const [picked] = await pickImages();
        if (!picked) return;
        const chosen = await gymLogoDataUri(picked.uri);
        if (chosen) onChange(chosen);
        else toast.error(t('This picture is too detailed for a logo'), t('Try a simpler one.'));
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('This picture could not be read'), t('Try another one.'));
      }
    });
  return (
    <View style={styles.row}>
      <GymMark
        accent={accent}
        onAccent={onAccentFor(accent)}
        monogram={cleanMonogram(monogram)}
        markUrl={logo}
        size={72}
      />
      <View style={styles.side}>
        <Text variant="label">{t('Logo')}</Text>
        <View style={styles.buttons}>
          <Button
            variant="secondary"
            title={logo ? t('Change') : t('Choose a picture')}
            loading={isBusy}
            onPress={choose}
          />
          {logo ? <Button variant="outline" title={t('Remove')} onPress={() => onChange('')} /> : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  side: { flex: 1, gap: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
