import { resizeWidget } from '@corvanta/shared/src/share-cards/widgets/widgetPlace';
import { type ComponentProps, useMemo } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useLatest } from '#/hooks/useLatest';
import { widgetTemplates } from '../stickers/widgetTemplates';
import { CardCanvas } from './CardCanvas';
import type { CardActions, CardSelection } from './CardEditing';
import { useCanvasMotion } from './useCanvasMotion';
import { useTwoFingers } from './useTwoFingers';

interface EditableCardProps extends Omit<ComponentProps<typeof CardCanvas>, 'editing'> {
  selection: CardSelection | null;
  actions: CardActions;
  isDragging: boolean;
  deleteLine: number;
}

/** The card that is being made. */
export function EditableCard({ selection, actions, isDragging, deleteLine, ...card }: EditableCardProps) {
  const motion = useCanvasMotion();
  const widgets = useLatest(card.document.widgets);
  const twoFingers = useTwoFingers(motion, (id, scale, rotation) => {
    const widget = widgets.current.get(id);
    const template = widgetTemplates.find((one) => one.id === widget?.templateId);
    if (!widget || !template) return;
    actions.placeWidget(id, { ...resizeWidget(widget, scale, template.defaultRect), rotation });
  });
  const editing = useMemo(
    () => ({ selection, actions, motion, isDragging, deleteLine }),
    [actions, deleteLine, isDragging, motion, selection],
  );
  const { layout, scale } = card;
  return (
    <GestureDetector gesture={twoFingers}>
      <View style={{ width: layout.width * scale, height: layout.height * scale }}>
        <CardCanvas {...card} editing={editing} />
      </View>
    </GestureDetector>
  );
}
