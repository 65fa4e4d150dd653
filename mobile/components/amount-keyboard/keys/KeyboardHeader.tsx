/*
 * Draws the top row of the amount keyboard: a list of tabs when the request offers more than one
 * to choose, otherwise the name of the field, followed by the buttons for a tool, for adding a set
 * and for closing. The request decides which of these appear, while the keyboard object holds the
 * current tab and carries out what a press asks for. The header keeps no state itself: a press on
 * a tab goes to the keyboard, whose tab store then makes the header draw again.
 */
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { type AmountKeyboard, getOfferedTabs } from '../createAmountKeyboard';
import { type KeyboardRequest, nameOfField } from '../keyboardRequest';
import { type ChoosableTab, isChoosable } from '../keyboardTabMemory';
import { KeyboardTab } from './KeyboardTab';
import { useKeyboardTool } from '../keyboardTools';
import { PlateGlyph } from '../plates/PlateGlyph';

interface KeyboardHeaderProps {
  keyboard: AmountKeyboard;
  request: KeyboardRequest;
}

/**
 * The record needs an entry for each choosable tab, so a new tab doesn't compile until it has a
 * label here. Plates have no icon because the header draws a PlateGlyph for them.
 */
const TABS: Record<ChoosableTab, { label: Phrase; icon?: IconName }> = {
  wheel: { label: phrase('Wheel'), icon: 'swap-vertical' },
  numpad: { label: phrase('Keys'), icon: 'keypad' },
  plates: { label: phrase('Plates') },
};

/** Three tabs with a picture each would cut their words short on narrower screens. */
const ROOM_FOR_PICTURES = 375;

export function KeyboardHeader({ keyboard, request }: KeyboardHeaderProps) {
  const { t } = useLocalization();
  const { width } = useWindowDimensions();
  const tab = useExternalStore(keyboard.tab);
  // Tabs that can't be chosen are dropped before counting, so a single choosable tab gives way to
  // the field name.
  const tabs = getOfferedTabs(request).filter(isChoosable);
  const tool = useKeyboardTool(request);
  // With three tabs a window 360 wide shows words alone and one 375 wide adds the pictures. Two
  // tabs have them at either width.
  const hasPictures = width >= ROOM_FOR_PICTURES || tabs.length < 3;
  return (
    <View style={styles.header}>
      {tabs.length > 1 ? (
        <View role="tablist" style={styles.tabs}>
          {tabs.map((id) => (
            <KeyboardTab
              key={id}
              label={t(TABS[id].label)}
              icon={hasPictures ? TABS[id].icon : undefined}
              glyph={
                hasPictures && id === 'plates' ? (
                  <PlateGlyph system={request.measurementSystem} isActive={id === tab} />
                ) : null
              }
              active={id === tab}
              onPress={() => keyboard.chooseTab(id)}
            />
          ))}
        </View>
      ) : (
        <FieldName request={request} />
      )}
      {tool && (
        <HeaderButton
          label={tool.label}
          icon={tool.icon}
          onPress={() => {
            // The keyboard is told to close before the tool opens. The request comes from this
            // render's props, so it is still at hand afterwards.
            keyboard.close();
            tool.open(request);
          }}
        />
      )}
      {request.onAddSet && (
        <HeaderButton label={t('Set')} icon="add" spoken={t('Add set')} onPress={keyboard.addSet} />
      )}
      <IconHitboxButton
        accessibilityLabel={t('Close keyboard')}
        onPress={keyboard.close}
        style={styles.close}
      >
        <Icon name="chevron-down" size={24} color="textSecondary" />
      </IconHitboxButton>
    </View>
  );
}

/** Which field is typed into, where no tabs need the room. */
function FieldName({ request }: { request: KeyboardRequest }) {
  const { t } = useLocalization();
  const { measurementCode, effortScale, isPerSide } = request;
  // Per side comes first and hides the effort scale. Without either, the translated name of the
  // measurement is shown.
  const name = nameOfField(measurementCode);
  return (
    <Text variant="label" color="textSecondary" numberOfLines={1} style={styles.name}>
      {isPerSide ? t('{measurement} · per side', { measurement: name }) : (effortScale ?? t(name))}
    </Text>
  );
}

interface HeaderButtonProps {
  label: string;
  icon: IconName;
  /**
   * What a screen reader says when the visible label is too short to be clear, as with "Set" and
   * "Add set". It falls back to the label.
   */
  spoken?: string | undefined;
  onPress: () => void;
}

function HeaderButton({ label, icon, spoken = label, onPress }: HeaderButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <IconHitboxButton
      accessibilityLabel={spoken}
      hitSlop={6}
      onPress={onPress}
      style={[styles.button, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
    >
      <Icon name={icon} size={16} />
      <Text variant="labelSmall" maxFontSizeMultiplier={1.2}>
        {label}
      </Text>
    </IconHitboxButton>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
  tabs: { flex: 1, flexDirection: 'row', gap: 6 },
  name: { flex: 1, paddingLeft: 6 },
  button: { flexDirection: 'row', gap: 3, minHeight: 36, paddingHorizontal: 10 },
  close: { width: 32, height: 36 },
});
