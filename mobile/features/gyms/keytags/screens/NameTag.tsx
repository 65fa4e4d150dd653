import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { saveKeytag } from '../keytagStore';
import { TagCode } from '../TagCode';

interface NameTagProps {
  code: GymTagCode;
  name: string;
  onScanAgain: () => void;
}

/** A code that was read, as the app will draw it. It only needs a name. */
export function NameTag({ code, name: known, onScanAgain }: NameTagProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const navigation = useRootStackNavigation();
  const [width, onLayout] = useShownWidth();
  const [name, setName] = useState(known);
  const save = () => {
    if (!name.trim()) return;
    const tag = saveKeytag(name.trim(), code);
    toast.success(t('Your phone has the tag now'));
    navigation.replace('Keytag', { tagId: tag.id });
  };
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <ScreenHeader title={t('Your tag')} onBack={onScanAgain} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View
          onLayout={onLayout}
          style={[styles.code, { borderRadius: themeShape.radii.lg, borderColor: colors.borderLight }]}
        >
          {width > 0 && <TagCode tag={code} width={width - 2 * spacing.lg} height={160} />}
          <Text color="#595959" numberOfLines={1}>
            {code.data}
          </Text>
        </View>
        <FormInput
          autoFocus
          label={t('Which gym is it for?')}
          value={name}
          onChangeText={setName}
          maxLength={60}
          returnKeyType="done"
          onSubmitEditing={save}
        />
      </ScrollView>
      <BottomBar>
        <Button size="lg" title={t('Save')} disabled={!name.trim()} onPress={save} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing['2xl'], gap: spacing.xl },
  code: {
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    backgroundColor: '#ffffff',
  },
});
