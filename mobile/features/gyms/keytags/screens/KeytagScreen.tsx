import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { keepAwake } from '#/platform/keep-awake/keepAwake';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { GymMark } from '../../marks/GymMark';
import type { Keytag } from '../keytags';
import { removeKeytag, saveKeytag, useKeytags } from '../keytagStore';
import { TagCode } from '../TagCode';

const WHITE = '#ffffff';
const INK = '#111111';
const QUIET_INK = '#595959';

/** A tag that fills the screen for the scanner at the door. It is white in every theme, and stays on. */
export function KeytagScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { tagId } = useRootRouteParams<'Keytag'>();
  const { gyms, own } = useKeytags();
  const gymTag = gyms.find(({ orgId }) => orgId === tagId);
  const ownTag = own.find(({ id }) => id === tagId);
  const tag = gymTag ?? ownTag;
  const [room, setRoom] = useState({ width: 0, height: 0 });
  useEffect(() => keepAwake('keytag'), []);
  useStatusBarText('dark');
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setRoom({ width: Math.min(layout.width, 440), height: layout.height });
  return (
    <View style={styles.page}>
      <ScreenHeader
        title={tag?.name ?? ''}
        backColor={INK}
        titleColor={INK}
        right={ownTag && <TagMenu tag={ownTag} />}
      />
      {tag ? (
        <>
          <View onLayout={measure} style={styles.room}>
            {room.width > 0 && <TagCode tag={tag} {...room} mayTurn />}
          </View>
          <View style={[styles.foot, { paddingBottom: bottom + spacing['2xl'] }]}>
            {gymTag && <GymMark {...gymTag.look} size={48} />}
            {tag.format !== 'qr' && (
              <Text variant="number" color={INK} align="center" selectable>
                {tag.data}
              </Text>
            )}
            <Text color={QUIET_INK} align="center">
              {t('Hold it in front of the scanner. It works without signal.')}
            </Text>
          </View>
        </>
      ) : (
        <EmptyState icon="barcode-outline" title={t('This tag is gone')} />
      )}
    </View>
  );
}

function TagMenu({ tag }: { tag: Keytag }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [isOpen, setOpen] = useState(false);
  const [isRenaming, setRenaming] = useState(false);
  return (
    <>
      <ScreenHeaderButton
        icon="ellipsis-horizontal"
        color={INK}
        accessibilityLabel={t('More')}
        onPress={() => setOpen(true)}
      />
      <SheetMenu
        visible={isOpen}
        onClose={() => setOpen(false)}
        items={[
          { icon: 'create-outline', title: t('Rename'), onPress: () => setRenaming(true) },
          {
            icon: 'trash-outline',
            title: t('Remove'),
            destructive: true,
            confirm: {
              title: t('Remove the tag of {gym}?', { gym: tag.name }),
              message: t('To have it again, you need the tag itself.'),
              confirmLabel: t('Remove'),
            },
            onPress: () => {
              removeKeytag(tag.id);
              navigation.goBack();
            },
          },
        ]}
      />
      <NamePromptSheet
        visible={isRenaming}
        title={t('Rename')}
        label={t('Gym')}
        initialValue={tag.name}
        onClose={() => setRenaming(false)}
        onSubmit={(name) => saveKeytag(name, tag)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: WHITE },
  room: { flex: 1, margin: spacing.lg, alignItems: 'center', justifyContent: 'center' },
  foot: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.xl },
});
