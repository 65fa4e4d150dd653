import { GOAL_EMOJIS, GOAL_GLYPH_GROUPS } from '@corvanta/shared/src/goals/goalIcons';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GoalIcon } from './GoalIcon';
import { useIconSearch } from './useIconSearch';

export interface PickedIcon {
  iconKind: string;
  iconValue: string;
}

interface IconPickerSheetProps {
  visible: boolean;
  onClose: () => void;
  accent: string;
  onSelect: (icon: PickedIcon) => void;
}

export function IconPickerSheet({ visible, onClose, accent, onSelect }: IconPickerSheetProps) {
  const { t } = useLocalization();
  const pick = (icon: PickedIcon) => {
    onSelect(icon);
    onClose();
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Choose an icon')}
      maxHeight={0.85}
      keyboardAvoiding
      deferContent
    >
      <IconPickerContent accent={accent} onPick={pick} />
    </BottomSheet>
  );
}

const GROUPS = [
  ...GOAL_GLYPH_GROUPS.map(({ label, glyphs }) => ({ label, iconKind: 'IONICON', values: glyphs })),
  { label: phrase('Emoji'), iconKind: 'EMOJI', values: GOAL_EMOJIS },
];

function IconPickerContent({ accent, onPick }: { accent: string; onPick: (icon: PickedIcon) => void }) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const { names, isSearching } = useIconSearch(text);
  useAnnouncedResults(text.trim(), isSearching ? undefined : names[0] ? nameOfIcon(names[0]) : null);
  return (
    <View style={styles.content}>
      <SearchInput value={text} onChangeText={setText} placeholder={t('Search thousands of icons')} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.groups}>
        {text.trim() ? (
          <>
            <Icons {...{ accent, onPick }} iconKind="ICONIFY" values={names} />
            {names.length === 0 && (
              <Text color="textSecondary" align="center" style={styles.nothing}>
                {isSearching ? t('Searching…') : t('No icon has this name.')}
              </Text>
            )}
          </>
        ) : (
          GROUPS.map(({ label, iconKind, values }) => (
            <View key={label.source} style={styles.group}>
              <SectionLabel>{t(label)}</SectionLabel>
              <Icons {...{ accent, onPick, iconKind, values }} />
            </View>
          ))
        )}
      </ScrollView>
    </View>
  );
}

const nameOfIcon = (iconValue: string) => iconValue.replace(/^.*:/, '').replaceAll('-', ' ');

interface IconsProps {
  accent: string;
  iconKind: string;
  values: readonly string[];
  onPick: (icon: PickedIcon) => void;
}

const Icons = ({ accent, iconKind, values, onPick }: IconsProps) => (
  <View style={styles.icons}>
    {values.map((iconValue) => (
      <PressableOpacity
        key={iconValue}
        accessibilityLabel={nameOfIcon(iconValue)}
        haptic="selection"
        onPress={() => onPick({ iconKind, iconValue })}
      >
        <GoalIcon iconKind={iconKind} iconValue={iconValue} accentColor={accent} size={48} />
      </PressableOpacity>
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingHorizontal: spacing.lg, gap: spacing.md },
  groups: { gap: spacing.lg, paddingBottom: spacing.xl },
  group: { gap: spacing.sm },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  nothing: { paddingVertical: spacing.xl },
});
