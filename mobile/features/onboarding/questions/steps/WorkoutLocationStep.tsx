import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PictureCard } from '../../kit/PictureCard';
import { PLACE_ART } from '../../pictures/placePictures.table';
import type { QuickStepProps } from '../StepProps';
import { GymFinder } from './GymFinder';

const PLACES = [
  { value: 'home', label: phrase('At home'), detail: phrase('With dumbbells, bands or nothing') },
  { value: 'gym', label: phrase('At the gym'), detail: phrase('Barbells, machines and cables') },
] as const;

/** Where a person trains. Whoever goes to a gym may say which. */
export function WorkoutLocationStep({ draft, onChangeDraft, onAnswered }: QuickStepProps) {
  const { t } = useLocalization();
  const pictures = PLACE_ART[mascotFor(draft.gender)];
  return (
    <View style={styles.step}>
      <View role="radiogroup" accessibilityLabel={t('Place')} style={styles.places}>
        {PLACES.map(({ value, label, detail }) => (
          <PictureCard
            key={value}
            isFull
            picture={<Image source={pictures[value] ?? null} contentFit="cover" style={styles.picture} />}
            label={t(label)}
            detail={t(detail)}
            selected={draft.workoutLocation === value}
            onPress={() => {
              onChangeDraft({ workoutLocation: value });
              if (value === 'home') onAnswered();
            }}
            style={styles.place}
          />
        ))}
      </View>
      {draft.workoutLocation === 'gym' && <GymFinder draft={draft} onChangeDraft={onChangeDraft} />}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  place: { flexGrow: 1, flexBasis: 260 },
  picture: { width: '100%', aspectRatio: 2 },
});
