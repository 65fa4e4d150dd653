import { BRAND_COLORS } from '@corvanta/shared/src/gyms/brandColours.table';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BrandSwatches } from '../../marks/BrandSwatches';
import { NicheChips } from '../../marks/NicheChips';
import { GymBanner } from '../boards/GymBanner';
import { LANTERN } from './brands.table';
import { applyBrandToDraft } from './setupDraft';
import type { StepProps } from './StepProps';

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
      <NicheChips value={niche} onChange={(key) => onChange({ niche: key })} />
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
});
