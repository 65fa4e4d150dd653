import { BRAND_COLORS } from '@corvanta/shared/src/gyms/brandColours.table';
import { type GymNiche, NICHE_LABEL } from '@corvanta/shared/src/gyms/gymNiches';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BrandSwatches } from '../../marks/BrandSwatches';
import { GymBanner } from '../boards/GymBanner';
import { LANTERN } from './brands.table';
import { applyBrandToDraft } from './setupDraft';
import type { StepProps } from './StepProps';

const NICHES = Object.keys(NICHE_LABEL) as GymNiche[];

/** Name, city, kind and colour, with the gym's banner above them as they change. */
export function IdentityStep({ draft, onChange }: StepProps) {
  const { t } = useLocalization();
  const { name, city, niche, brandColor, wordmark, brandAccent, brandDomain } = draft;
  return (
    <>
      <GymBanner
        gym={{
          id: 'draft',
          name: name.trim() || t('Your gym'),
          shortName: name,
          brandColor,
          city: city.trim() || t('Your city'),
          shares: [],
          ...(wordmark !== null && { wordmark }),
          ...(brandAccent !== null && { accentColor: brandAccent }),
        }}
      />
      <FormInput
        label={t('Gym name')}
        value={name}
        onChangeText={(text) => onChange({ name: text, wordmark: null })}
      />
      <FormInput label={t('City')} value={city} onChangeText={(text) => onChange({ city: text })} />
      <View style={styles.field}>
        <Text variant="label" color="textSecondary">
          {t('What you teach')}
        </Text>
        <View accessibilityRole="radiogroup" style={styles.chips}>
          {NICHES.map((key) => (
            <Chip
              key={key}
              accessibilityRole="radio"
              accessibilityState={{ checked: key === niche }}
              label={t(NICHE_LABEL[key])}
              active={key === niche}
              onPress={() => onChange({ niche: key })}
            />
          ))}
        </View>
      </View>
      <View style={styles.field}>
        <Text variant="label" color="textSecondary">
          {t('Brand color')}
        </Text>
        <BrandSwatches
          colors={BRAND_COLORS}
          value={brandColor}
          onChange={(color) => onChange({ brandColor: color, brandAccent: null })}
        />
      </View>
      {brandDomain === null && (
        <Card
          variant="outline"
          onPress={() => onChange(applyBrandToDraft(draft, LANTERN))}
          style={styles.field}
        >
          <Text variant="label">{t('Part of a chain?')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t('See how {website} fills all of this in by itself.', { website: LANTERN.domain })}
          </Text>
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
