import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { useRecipeActions } from './useRecipeActions';

interface RecipeMenuProps {
  recipeId: string | undefined;
  isOwner: boolean;
  actions: ReturnType<typeof useRecipeActions>;
}

/** What its owner and administrators can do with a recipe. Others have no menu. */
export function RecipeMenu({ recipeId, isOwner, actions }: RecipeMenuProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const isAdmin = useIsAdmin();
  const [isOpen, setIsOpen] = useState(false);
  if (!recipeId || (!isOwner && !isAdmin)) return null;
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Recipe options')}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      >
        <Icon name="ellipsis-horizontal" />
      </IconHitboxButton>
      <SheetMenu
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        items={[
          isOwner && {
            title: t('Edit'),
            icon: 'create-outline',
            onPress: () => navigation.navigate('NutritionRecipeBuilder', { recipeId }),
          },
          isAdmin && {
            key: 'photo',
            title: actions.isQueueing ? t('Queueing…') : t('Regenerate photo (Admin)'),
            icon: 'sparkles-outline',
            disabled: actions.isQueueing,
            confirm: {
              title: t('Regenerate photo?'),
              message: t('A new AI photo replaces the current one, then gets re-cut into a sticker.'),
              confirmLabel: t('Regenerate'),
              icon: 'sparkles-outline',
              destructive: false,
            },
            onPress: actions.renewPhoto,
          },
          isOwner && {
            title: t('Delete'),
            icon: 'trash-outline',
            destructive: true,
            confirm: {
              title: t('Delete recipe?'),
              message: t('This removes it from your recipes.'),
              confirmLabel: t('Delete'),
            },
            onPress: actions.remove,
          },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44 } });
