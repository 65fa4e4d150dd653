import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ConfirmDialog } from '../dialog/ConfirmDialog';
import { ListItem } from '../kit/ListItem';
import { BottomSheet } from '../sheet/BottomSheet';
import type { IconName } from '../type/Icon';
import { spacing } from '../type/tokens';

export interface MenuItem {
  key?: string | undefined;
  title: string;
  icon?: IconName | undefined;
  onPress: () => unknown;
  disabled?: boolean | undefined;
  /** Marks the chosen option of several with a tick. */
  selected?: boolean | undefined;
  destructive?: boolean | undefined;
  /** Asks before the item runs. */
  confirm?: MenuConfirmation | undefined;
}

interface MenuConfirmation {
  title: string;
  message?: string | undefined;
  confirmLabel: string;
  icon?: IconName | undefined;
  /** False marks a confirmation that destroys nothing. */
  destructive?: boolean | undefined;
}

interface SheetMenuProps {
  visible: boolean;
  onClose: () => void;
  title?: string | undefined;
  /** An entry that is false or nothing is left out. */
  items: readonly (MenuItem | false | null | undefined)[];
}

/** A sheet of actions. Picking one closes it, so items don't. */
export function SheetMenu({ visible, onClose, title, items }: SheetMenuProps) {
  const { t } = useLocalization();
  const [asked, setAsked] = useState<MenuItem | null>(null);

  const pick = (item: MenuItem) => {
    onClose();
    if (item.confirm) setAsked(item);
    else void item.onPress();
  };
  const confirm = () => {
    setAsked(null);
    void asked?.onPress();
  };

  return (
    <>
      <BottomSheet visible={visible} onClose={onClose} title={title} showCloseButton={Boolean(title)}>
        <ScrollView style={styles.items}>
          {items.filter(isItem).map((item) => (
            <ListItem
              key={item.key ?? item.title}
              icon={item.icon}
              title={item.title}
              disabled={item.disabled}
              selected={item.selected}
              iconColor={item.destructive ? 'danger' : 'textSecondary'}
              titleColor={item.destructive ? 'danger' : 'text'}
              onPress={() => pick(item)}
            />
          ))}
        </ScrollView>
      </BottomSheet>
      <ConfirmDialog
        open={asked !== null}
        title={asked?.confirm?.title ?? ''}
        description={asked?.confirm?.message}
        confirmText={asked?.confirm?.confirmLabel ?? t('Confirm')}
        confirmIcon={asked?.confirm?.icon}
        destructive={asked?.confirm?.destructive !== false}
        onConfirm={confirm}
        onClose={() => setAsked(null)}
      />
    </>
  );
}

const isItem = (item: MenuItem | false | null | undefined): item is MenuItem => Boolean(item);

const styles = StyleSheet.create({ items: { paddingTop: spacing.sm } });
