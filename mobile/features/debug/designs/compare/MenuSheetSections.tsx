/*
 * Shows a comparison card for menus and one for sheets, filled with made-up data. In the menu card
 * the picked id travels from the menu entry through onPick up to MenuSection, which writes it into
 * the row's note. In the sheet card one state decides which of two sheets is open, and both hold
 * the same body, so that only the frame around it differs. Nothing picked or opened here changes
 * data outside these components.
 */
import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { type MenuItem, SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { SheetHeader } from '#/components/sheet/SheetHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { Compare, Variant } from './Compare';

/**
 * The id is both the key of the menu entry and what is reported when it is picked. isDangerous is
 * true or absent, never false, and marks the entry that has to be confirmed.
 */
const SQUAD_OPTIONS: readonly { id: string; title: string; icon: IconName; isDangerous?: true }[] = [
  { id: 'invite', title: 'Invite somebody', icon: 'person-add-outline' },
  { id: 'mute', title: 'Mute the chat', icon: 'notifications-off-outline' },
  { id: 'edit', title: 'Edit the squad', icon: 'create-outline' },
  { id: 'leave', title: 'Leave', icon: 'exit-outline', isDangerous: true },
];

/** The options of a squad, in the app's own menu. */
function SquadSheetMenu({ onPick }: { onPick: (id: string) => void }) {
  // Kept here because only the button and the menu need to know whether the menu is open. The pick
  // itself goes up through onPick.
  const [isOpen, setOpen] = useState(false);
  // The confirm texts below speak of leaving a squad, whatever entry they are attached to. That
  // fits as long as 'leave' is the only dangerous one; another would ask the same question.
  return (
    <>
      <IconHitboxButton accessibilityLabel="Squad options (SheetMenu)" onPress={() => setOpen(true)}>
        <Icon name="ellipsis-horizontal-circle" size={28} />
      </IconHitboxButton>
      <SheetMenu
        visible={isOpen}
        onClose={() => setOpen(false)}
        items={SQUAD_OPTIONS.map(({ id, title, icon, isDangerous }): MenuItem => ({
          key: id,
          title,
          icon,
          // For a plain entry such as 'mute' isDangerous is undefined, and spreading undefined
          // adds no keys, so it gets neither destructive nor confirm. 'leave' gets both.
          onPress: () => onPick(id),
          ...(isDangerous && {
            destructive: true,
            confirm: {
              title: 'Leave this squad?',
              message: 'Your logs stay yours.',
              confirmLabel: 'Leave',
              icon: 'exit-outline',
            },
          }),
        }))}
      />
    </>
  );
}

export function MenuSection() {
  // The last id picked, shown as it is: picking 'mute' makes the note read "Picked: mute". It
  // stays until the next pick, and null brings the standing note.
  const [picked, setPicked] = useState<string | null>(null);
  return (
    <Compare title="Menus" usage="SheetMenu serves every place with more than one thing to do.">
      <Variant
        name="SheetMenu"
        kind="ours"
        note={picked ? `Picked: ${picked}` : 'Asks before something is lost'}
      >
        <SquadSheetMenu onPick={setPicked} />
      </Variant>
    </Compare>
  );
}

/**
 * The titles serve as React keys, so no two may be alike. Each row is spread into ListItem, so its
 * field names have to be props of that component.
 */
const GYM_ROWS: readonly { icon: IconName; title: string; subtitle: string }[] = [
  { icon: 'business-outline', title: 'Gym name', subtitle: 'North Dock Strength' },
  { icon: 'time-outline', title: 'Opening hours', subtitle: 'Mon to Fri, 5 am to 11 pm' },
  { icon: 'color-palette-outline', title: 'Branding', subtitle: 'Logo, colours, cover photo' },
  { icon: 'people-outline', title: 'Team & roles', subtitle: '4 staff, 1 invite pending' },
];

/**
 * One body for both sheets. The rows are only there to be looked at and get no press handler.
 */
const GymSettingsBody = () => (
  <View style={styles.body}>
    {GYM_ROWS.map((row) => (
      <ListItem key={row.title} {...row} showChevron />
    ))}
  </View>
);

/**
 * The parent owns visible. A sheet can only ask to be closed, through onClose.
 */
interface SheetProps {
  visible: boolean;
  onClose: () => void;
}

function ModalSheetWithSheetHeader({ visible, onClose }: SheetProps) {
  const { background } = useThemeColors();
  // With both system bars translucent the window on Android reaches beneath them, so the insets
  // become padding and keep the header and the last row clear. Left and right matter in landscape,
  // beside a cutout. The ground still fills the whole window, as padding lies inside the view.
  const { top, right, bottom, left } = useSafeAreaInsets();
  // onRequestClose answers Android's back button. As the parent decides on visible, the back
  // button would do nothing without it.
  return (
    <Modal
      visible={visible}
      animationType="slide"
      presentationStyle="fullScreen"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View
        style={[
          styles.full,
          {
            backgroundColor: background,
            paddingTop: top,
            paddingRight: right,
            paddingBottom: bottom,
            paddingLeft: left,
          },
        ]}
      >
        <SheetHeader title="Gym settings" onClose={onClose} />
        <GymSettingsBody />
      </View>
    </Modal>
  );
}

export function SheetSection() {
  // Names the open sheet, or null for none, so the two can't cover each other.
  const [open, setOpen] = useState<'sheet' | 'modal' | null>(null);
  const close = () => setOpen(null);
  // BottomSheet takes its title as a prop, while the modal has to draw a SheetHeader of its own;
  // both show the same title.
  return (
    <Compare
      title="Sheets"
      usage="BottomSheet is the common one, and drawn by the phone. Editors with many rows take the whole screen."
    >
      <Variant name="BottomSheet" kind="ours" note="The page stays in sight behind it">
        <Button variant="secondary" title="Open" style={styles.button} onPress={() => setOpen('sheet')} />
      </Variant>
      <Variant name="Modal with SheetHeader" kind="native" note="The platform’s full-screen window">
        <Button variant="secondary" title="Open" style={styles.button} onPress={() => setOpen('modal')} />
      </Variant>
      <BottomSheet visible={open === 'sheet'} onClose={close} title="Gym settings">
        <GymSettingsBody />
      </BottomSheet>
      <ModalSheetWithSheetHeader visible={open === 'modal'} onClose={close} />
    </Compare>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  body: { paddingBottom: spacing.lg },
  button: { minWidth: 104 },
});
