import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { ContextMark } from '#/features/gyms/marks/ContextMark';
import { useActiveContext, useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymOrgSwitcherSheet } from './GymOrgSwitcherSheet';
import { gymMenuOffers } from './paneCopy';
import { usePaneState } from './paneState';

/** Leads to the person's other gyms, a new one, and the settings of this one. */
export function GymMenuButton() {
  const { t } = useLocalization();
  const { contexts } = useGymsStore();
  const active = useActiveContext();
  const { addGym, openSettings, loading, failed } = usePaneState();
  const [open, setOpen] = useState<'menu' | 'switcher' | null>(null);
  const offers = gymMenuOffers(contexts, active);
  if (!offers.menu || loading || failed) return null;
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Gym menu')}
        onPress={() => setOpen('menu')}
        style={styles.button}
      >
        {active?.kind === 'gym' ? (
          <ContextMark context={active} size={30} />
        ) : (
          <Icon name="ellipsis-horizontal" size={22} />
        )}
      </IconHitboxButton>
      <SheetMenu
        visible={open === 'menu'}
        onClose={() => setOpen((now) => (now === 'menu' ? null : now))}
        title={active?.name}
        items={[
          offers.switch && {
            icon: 'swap-horizontal-outline',
            title: t('Switch gym'),
            onPress: () => setOpen('switcher'),
          },
          offers.settings && { icon: 'options-outline', title: t('Gym settings'), onPress: openSettings },
          offers.addGym && { icon: 'add', title: t('Add a gym'), onPress: addGym },
        ]}
      />
      <GymOrgSwitcherSheet visible={open === 'switcher'} onClose={() => setOpen(null)} />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44 } });
