import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { GOAL_COLORS } from '@corvanta/shared/src/goals/goalIcons';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { ColorPickerRow } from '#/components/pickers/ColorPickerRow';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { LabelledField } from '#/components/inputs/LabelledField';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { GoalIcon } from '../goal-look/GoalIcon';
import { IconPickerSheet } from '../goal-look/IconPickerSheet';
import { removalLoss } from '../goal-records/removalLoss';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { CADENCES, MEASUREMENTS, SOURCES, VISIBILITIES } from './formOptions';
import { type GoalForm, isReadyToSave, withTrackingSource } from './goalForm';
import { MeasurementFields } from './MeasurementFields';
import { PillSelect } from './PillSelect';
import { useSaveGoal } from './useSaveGoal';

interface GoalEditorFormProps {
  editing?: GoalInstance | undefined;
  initial: GoalForm;
}

export function GoalEditorForm({ editing, initial }: GoalEditorFormProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const {
    fields: form,
    change,
    forget,
    isChanged,
  } = useDraft(`ownGoal:${editing?.goalInstanceId ?? initial.name}`, initial);
  const [isPicking, setPicking] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const { creatorProfileId } = useGoalsIdentity();
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, isChanged, {
    onDiscard: forget,
  });
  const { save, remove, isBusy, alertProps } = useSaveGoal(editing, initial, () => {
    forget();
    allowNextNavigation();
  });
  const { accentColor: accent, iconKind, iconValue } = form;
  const isManual = form.trackingSource === 'MANUAL';
  const canDelete = editing && getGoalPermissions(editing, creatorProfileId).canManage;
  return (
    <>
      <KeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <View style={styles.head}>
            <PressableScale accessibilityLabel={t('Choose an icon')} onPress={() => setPicking(true)}>
              <GoalIcon iconKind={iconKind} iconValue={iconValue} accentColor={accent} size={64} />
            </PressableScale>
            <View style={styles.name}>
              <FormInput label={t('Name')} value={form.name} onChangeText={(name) => change({ name })} />
            </View>
          </View>
          <ColorPickerRow
            colors={GOAL_COLORS}
            value={accent}
            onChange={(accentColor) => change({ accentColor })}
          />

          {isManual && (
            <LabelledField label={t('How you log it')}>
              <PillSelect
                options={MEASUREMENTS}
                value={form.measurementType}
                accent={accent}
                onChange={(measurementType) => change({ measurementType })}
              />
            </LabelledField>
          )}
          <MeasurementFields form={form} accent={accent} onChange={change} />
          <LabelledField label={t('How often')}>
            <PillSelect
              options={CADENCES}
              value={form.cadence}
              accent={accent}
              onChange={(cadence) => change({ cadence })}
            />
          </LabelledField>
          <LabelledField label={t('Who fills it')}>
            <PillSelect
              options={SOURCES}
              value={form.trackingSource}
              accent={accent}
              onChange={(source) => change((before) => withTrackingSource(before, initial, source))}
            />
          </LabelledField>
          <LabelledField label={t('Who can see it')}>
            <PillSelect
              options={VISIBILITIES}
              value={form.visibility}
              accent={accent}
              onChange={(visibility) => change({ visibility })}
            />
            {form.visibility === 'PRIVATE' && (editing?.memberCount ?? 1) > 1 && (
              <Text variant="bodySmall" color="textSecondary">
                {t('Those who have joined still see it.')}
              </Text>
            )}
            {form.visibility !== 'PRIVATE' && (
              <SettingsSwitchRow
                title={t('Others can join')}
                description={t('They keep the goal with you, and everybody sees how it goes.')}
                value={form.allowJoin}
                onValueChange={(allowJoin) => change({ allowJoin })}
                paddingHorizontal={0}
              />
            )}
          </LabelledField>

          <Button
            size="lg"
            title={editing ? t('Save') : t('Add goal')}
            loading={isBusy}
            disabled={!isReadyToSave(form)}
            onPress={() => save(form)}
            style={styles.save}
          />
          {canDelete && (
            <Button
              variant="outline"
              icon="trash-outline"
              title={t('Delete goal')}
              onPress={() => setAsking(true)}
            />
          )}
        </ScrollView>
      </KeyboardAvoidingView>
      <IconPickerSheet
        visible={isPicking}
        onClose={() => setPicking(false)}
        accent={accent}
        onSelect={change}
      />
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Delete this goal?')}
        description={editing ? t(removalLoss(editing, creatorProfileId)) : ''}
        confirmText={t('Delete')}
        onClose={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          void remove();
        }}
      />
      <ConfirmDialog {...confirmDialog} />
      <AlertDialog {...alertProps} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.md, paddingBottom: spacing['3xl'] },
  head: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.lg },
  name: { flex: 1 },
  save: { alignSelf: 'stretch' },
});
