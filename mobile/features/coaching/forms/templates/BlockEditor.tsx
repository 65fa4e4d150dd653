import type { CoachingFormBlock } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { COACHING_FORM_LIMITS, isFormChoice } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FormRowAction } from '../FormControls';
import { FORM_KINDS } from './formKinds.table';
import { blockEdits } from './useTemplateEditor';

interface BlockEditorProps {
  block: CoachingFormBlock;
  /** From 1. */
  number: number;
  isLast: boolean;
  isOpen: boolean;
  onToggle: (id: string) => void;
  onChange: (id: string, edit: (block: CoachingFormBlock) => CoachingFormBlock) => void;
  onMove: (id: string, by: -1 | 1) => void;
  onRemove: (id: string) => void;
}

/** One question of a questionnaire: a line, and everything about it while it is open. */
export const BlockEditor = memo(function BlockEditor({ block, ...props }: BlockEditorProps) {
  const { t } = useLocalization();
  const { id, kind, label } = block;
  const { number, isOpen, isLast, onToggle, onMove, onRemove } = props;
  const meta = FORM_KINDS.find((one) => one.kind === kind);
  return (
    <Card padding="p-3" style={styles.block}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('{number}. {question}', { number, question: label.trim() || t('No text yet') })}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => onToggle(id)}
        style={styles.head}
      >
        <Icon name={meta?.icon ?? 'help-circle-outline'} size={20} color="textSecondary" />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={isOpen ? 1 : 3} color={label.trim() ? 'text' : 'textTertiary'}>
            {label.trim() || t('No text yet')}
          </Text>
          {meta && (
            <Text variant="caption" color="textTertiary">
              {block.required ? t('{kind} · needed', { kind: meta.label }) : t(meta.label)}
            </Text>
          )}
        </View>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color="textTertiary" />
      </PressableOpacity>
      {isOpen && (
        <>
          <BlockFields block={block} onChange={props.onChange} />
          <View style={styles.actions}>
            <IconAction
              icon="arrow-up"
              label={t('Move up')}
              disabled={number === 1}
              onPress={() => onMove(id, -1)}
            />
            <IconAction
              icon="arrow-down"
              label={t('Move down')}
              disabled={isLast}
              onPress={() => onMove(id, 1)}
            />
            <View style={styles.texts} />
            <IconAction icon="trash-outline" label={t('Remove this question')} onPress={() => onRemove(id)} />
          </View>
        </>
      )}
    </Card>
  );
});

function BlockFields({ block, onChange }: Pick<BlockEditorProps, 'block' | 'onChange'>) {
  const { t } = useLocalization();
  const { id, kind, label, helpText, required, options } = block;
  const isTold = kind === 'PARAGRAPH';
  const set = (changes: Partial<CoachingFormBlock>) =>
    onChange(id, (current) => ({ ...current, ...changes }));
  const setOption = (optionId: string, text: string) =>
    onChange(id, (current) => ({
      ...current,
      options: current.options.map((one) => (one.id === optionId ? { ...one, label: text } : one)),
    }));
  const removeOption = (optionId: string) =>
    onChange(id, (current) => ({
      ...current,
      options: current.options.filter((one) => one.id !== optionId),
    }));
  return (
    <>
      <View style={styles.kinds}>
        {FORM_KINDS.map((one) => (
          <Chip
            key={one.kind}
            label={t(one.label)}
            active={one.kind === kind}
            accessibilityRole="radio"
            accessibilityState={{ checked: one.kind === kind }}
            onPress={() => onChange(id, blockEdits.kind(one.kind))}
          />
        ))}
      </View>
      <FormInput
        label={isTold ? t('Instructions') : t('Question')}
        multiline
        numberOfLines={isTold ? 4 : 2}
        maxLength={isTold ? COACHING_FORM_LIMITS.paragraph : COACHING_FORM_LIMITS.question}
        value={label}
        onChangeText={(text) => set({ label: text })}
      />
      {isFormChoice(kind) && (
        <View style={styles.options}>
          {options.map((option, place) => (
            <View key={option.id} style={styles.option}>
              <View style={styles.texts}>
                <FormInput
                  accessibilityLabel={t('Option {number}', { number: place + 1 })}
                  placeholder={t('Option {number}', { number: place + 1 })}
                  maxLength={COACHING_FORM_LIMITS.option}
                  value={option.label}
                  onChangeText={(text) => setOption(option.id, text)}
                />
              </View>
              <IconAction
                icon="close"
                label={t('Remove option {number}', { number: place + 1 })}
                disabled={options.length <= 2}
                onPress={() => removeOption(option.id)}
              />
            </View>
          ))}
          <FormRowAction
            label={t('Add an option')}
            disabled={options.length >= COACHING_FORM_LIMITS.options}
            onPress={() => onChange(id, blockEdits.option)}
          />
        </View>
      )}
      {!isTold && (
        <>
          <FormInput
            label={t('A hint below it')}
            placeholder={t('Optional')}
            multiline
            numberOfLines={1}
            maxLength={COACHING_FORM_LIMITS.helpText}
            value={helpText ?? ''}
            onChangeText={(text) => set({ helpText: text || null })}
          />
          <SettingsSwitchRow
            title={t('Needs an answer')}
            value={required}
            onValueChange={(isRequired) => set({ required: isRequired })}
            paddingHorizontal={0}
          />
        </>
      )}
    </>
  );
}

interface IconActionProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

const IconAction = ({ icon, label, disabled = false, onPress }: IconActionProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ disabled }}
    disabled={disabled}
    hitSlop={4}
    onPress={onPress}
    style={[styles.iconAction, disabled && styles.faded]}
  >
    <Icon name={icon} size={20} color="textSecondary" />
  </PressableOpacity>
);

const styles = StyleSheet.create({
  block: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  texts: { flex: 1 },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  options: { gap: spacing.sm },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  iconAction: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.35 },
});
