import { type OrgNicheEnum, orgNicheEnum } from '@corvanta/shared/src/api/valueSets/orgNicheEnum.generated';
import { NICHE_LABEL, nicheFromCode } from '@corvanta/shared/src/gyms/gymNiches';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Label } from './Label';

interface NicheFieldProps {
  value: OrgNicheEnum;
  onChange: (niche: OrgNicheEnum) => void;
}

/** What kind of gym it is. */
export function NicheField({ value, onChange }: NicheFieldProps) {
  const { t } = useLocalization();
  return (
    <View>
      <Label>{t('What you teach')}</Label>
      <View accessibilityRole="radiogroup" style={styles.chips}>
        {Object.values(orgNicheEnum).map((code) => {
          const niche = nicheFromCode(code);
          return niche ? (
            <Chip
              key={code}
              accessibilityRole="radio"
              accessibilityState={{ checked: code === value }}
              label={t(NICHE_LABEL[niche])}
              active={code === value}
              onPress={() => onChange(code)}
            />
          ) : null;
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
