import { type GymNiche, NICHE_LABEL } from '@corvanta/shared/src/gyms/gymNiches';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface NicheChipsProps {
  value: GymNiche | null;
  onChange: (niche: GymNiche) => void;
}

const NICHES = Object.keys(NICHE_LABEL) as GymNiche[];

/** What kind of gym it is. */
export function NicheChips({ value, onChange }: NicheChipsProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.field}>
      <Text variant="label" color="textSecondary">
        {t('What you teach')}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.chips}>
        {NICHES.map((niche) => (
          <Chip
            key={niche}
            accessibilityRole="radio"
            accessibilityState={{ checked: niche === value }}
            label={t(NICHE_LABEL[niche])}
            active={niche === value}
            onPress={() => onChange(niche)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
