import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Block } from '#/components/lists/Block';
import { DragHandle } from '#/components/reorder/DragHandle';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { areRowPropsEqual } from './areRowPropsEqual';
import { GroupHeader } from './GroupHeader';
import type { SortableRowProps } from './rowProps';
import type { RowMeta } from './sortableItems';

/** An exercise's card with what joins it to its neighbours. Held by its header, it can be moved. */
export const SortableRow = memo(function SortableRow({
  item,
  meta,
  isLastItem,
  showIntervalStart,
  controls,
  renderCard,
  ...actions
}: SortableRowProps) {
  const { index, context } = meta;
  return (
    <View>
      {meta.canShowLinkButton ? <LinkButton {...{ item, meta }} {...actions} /> : <Gap meta={meta} />}
      {context.isFirstInGroup && <GroupHeader {...{ context, showIntervalStart }} {...actions} />}
      <Block style={context.isGrouped && styles.member}>
        {context.groupColor !== null && (
          <View style={[styles.mark, { backgroundColor: context.groupColor }]} />
        )}
        {renderCard(item.id, {
          index,
          isLast: isLastItem,
          wrapHeader: (header) => (
            <DragHandle entryKey={item.id} controls={controls}>
              {header}
            </DragHandle>
          ),
        })}
      </Block>
    </View>
  );
}, areRowPropsEqual);

type LinkButtonProps = Pick<SortableRowProps, 'item' | 'meta' | 'onRequestGroupTwo' | 'onAddToExistingGroup'>;

/** Lies between two cards and groups them as a superset. */
function LinkButton({ item, meta, onRequestGroupTwo, onAddToExistingGroup }: LinkButtonProps) {
  const { t } = useLocalization();
  const { prevItem, prevGroupId, context } = meta;
  const link = () => {
    if (!prevItem) return;
    if (prevGroupId !== null) onAddToExistingGroup(item, prevGroupId);
    else if (context.groupId !== null) onAddToExistingGroup(prevItem, context.groupId);
    else onRequestGroupTwo(prevItem, item);
  };
  return (
    <IconHitboxButton
      accessibilityLabel={t('Group with the exercise above')}
      hitSlop={{ top: 8, bottom: 8, left: 24, right: 24 }}
      onPress={link}
      style={styles.link}
    >
      <Icon name="link" size={16} color="textTertiary" />
    </IconHitboxButton>
  );
}

const Gap = ({ meta }: { meta: RowMeta }) =>
  meta.index > 0 && <View style={meta.context.isFirstInGroup ? styles.wideGap : styles.gap} />;

const styles = StyleSheet.create({
  member: { paddingLeft: spacing.md },
  mark: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4, borderRadius: 2 },
  link: { alignSelf: 'center', width: 44, height: 28 },
  gap: { height: 8 },
  wideGap: { height: 16 },
});
