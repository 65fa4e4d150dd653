import type { UserGenderEnum } from '@corvanta/shared/src/api/valueSets/userGenderEnum.generated';
import { PHYSIOLOGY_OPTIONS } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GhostButton } from '#/components/aurora/GhostButton';
import { BodyFigure } from '#/components/body-map/BodyFigure';
import { spacing } from '#/components/type/tokens';
import { FEMININE_MUSCLES, MASCULINE_MUSCLES } from '#/features/account/physiology/physiologyMuscles';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import type { QuickStepProps } from '../StepProps';
import { BodyTypeNoteSheet } from './BodyTypeNoteSheet';
import { BodyTypeOption } from './BodyTypeOption';

const LARGE_HEIGHT = 190;
const SMALL_HEIGHT = 68;
const LARGE: readonly UserGenderEnum[] = ['Female', 'Male'];

/** Which body a person trains. */
export function GenderStep({ draft, onChangeDraft, onAnswered }: QuickStepProps) {
  const { t } = useLocalization();
  const [isNoteOpen, setNoteOpen] = useState(false);
  const toOption = ({ value, label }: (typeof PHYSIOLOGY_OPTIONS)[number]) => {
    const isLarge = LARGE.includes(value);
    const isFeminine = value === 'Female' || value === 'MTF';
    return (
      <BodyTypeOption
        key={value}
        label={t(label)}
        selected={draft.gender === value}
        dimmed={draft.gender !== null && draft.gender !== value}
        onPress={() => {
          onChangeDraft({ gender: value });
          onAnswered();
        }}
      >
        {value === 'Potato' ? (
          <View style={styles.potato}>
            <NotoIcon name="potato" size={48} />
          </View>
        ) : (
          <BodyFigure
            side="front"
            isFeminine={isFeminine}
            muscles={isFeminine ? FEMININE_MUSCLES : MASCULINE_MUSCLES}
            height={isLarge ? LARGE_HEIGHT : SMALL_HEIGHT}
          />
        )}
      </BodyTypeOption>
    );
  };
  return (
    <View style={styles.step}>
      <View role="radiogroup" accessibilityLabel={t('Body')} style={styles.step}>
        <View style={styles.row}>
          {PHYSIOLOGY_OPTIONS.filter(({ value }) => LARGE.includes(value)).map(toOption)}
        </View>
        <View style={styles.row}>
          {PHYSIOLOGY_OPTIONS.filter(({ value }) => !LARGE.includes(value)).map(toOption)}
        </View>
      </View>
      <GhostButton label={t('Aftermarket parts?')} onPress={() => setNoteOpen(true)} />
      <BodyTypeNoteSheet open={isNoteOpen} onClose={() => setNoteOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
  potato: { height: SMALL_HEIGHT, justifyContent: 'center' },
});
