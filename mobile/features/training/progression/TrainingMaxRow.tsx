import {
  formatGuideSet,
  formatLoad,
  type LoadUnit,
} from '@corvanta/shared/src/training/progression/lastSession';
import type { TrainingMaxSuggestion } from '@corvanta/shared/src/training/optim/suggestTrainingMax';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TrainingMaxRowProps {
  trainingMaxKg: number | null;
  suggestion: TrainingMaxSuggestion | null;
  unit: LoadUnit;
  onSave: (trainingMaxKg: number) => void;
  /** Hears what is typed before it is saved; null when that is no load. */
  onType?: (trainingMaxKg: number | null) => void;
}

/** The load that a program's percentages are of. */
export function TrainingMaxRow({ trainingMaxKg, suggestion, unit, onSave, onType }: TrainingMaxRowProps) {
  const { t } = useLocalization();
  const [text, setText] = useState(trainingMaxKg === null ? '' : formatLoad(trainingMaxKg, unit));
  const typedKg = readLoad(text, unit);
  const type = (next: string) => {
    setText(next);
    onType?.(readLoad(next, unit));
  };
  return (
    <>
      <View style={styles.row}>
        <View style={styles.field}>
          <FormInput
            accessibilityLabel={t('Training max in {unit}', { unit })}
            value={text}
            onChangeText={type}
            keyboardType="decimal-pad"
            placeholder={unit}
            maxLength={6}
          />
        </View>
        <Button
          title={t('Save')}
          disabled={typedKg === null}
          onPress={() => typedKg !== null && onSave(typedKg)}
        />
      </View>
      {suggestion && (
        <View style={styles.row}>
          <Text variant="bodySmall" color="textSecondary" style={styles.field}>
            {t('{load} {unit} would suit your {set}.', {
              load: formatLoad(suggestion.trainingMaxKg, unit),
              unit,
              set: formatGuideSet(suggestion.source, unit),
            })}
          </Text>
          <Button
            title={t('Use it')}
            variant="secondary"
            onPress={() => {
              setText(formatLoad(suggestion.trainingMaxKg, unit));
              onSave(suggestion.trainingMaxKg);
            }}
          />
        </View>
      )}
    </>
  );
}

const HEAVIEST = 2000;

function readLoad(text: string, unit: LoadUnit): number | null {
  const typed = Number(text.trim().replace(',', '.'));
  if (!(typed > 0 && typed <= HEAVIEST)) return null;
  return unit === 'lb' ? convertGymLbsToKg(typed) : typed;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flex: 1 },
});
