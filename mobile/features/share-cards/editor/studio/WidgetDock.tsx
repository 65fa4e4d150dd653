import {
  duplicateWidget,
  reorderWidget,
  widgetLayerPosition,
} from '@corvanta/shared/src/share-cards/widgets/widgetOrder';
import type { VaviDocument, VaviWidgetInstance } from '@corvanta/shared/src/share-cards/VaviDocument';
import { resizeWidget } from '@corvanta/shared/src/share-cards/widgets/widgetPlace';
import { drawIcon } from '#/features/share-cards/chrome/drawIcon';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CardSelection } from '../../canvas/CardEditing';
import { BottomEditDock } from '../../chrome/BottomEditDock';
import type { DockTool } from '../../chrome/DockToolButton';
import { WidgetSettings } from '../../options/WidgetSettings';
import { isCaption } from '../../stickers/isCaption';
import { widgetTemplates } from '../../stickers/widgetTemplates';
import type { DocumentEdit } from '../document/useVaviDocument';
import type { DockPanel } from './useDockPanel';

interface WidgetDockProps {
  id: string;
  document: VaviDocument;
  edit: DocumentEdit;
  select: (selection: CardSelection | null) => void;
  /** Opens the editor of somebody's own words. */
  onWrite: () => void;
  panel: DockPanel;
}

const GROWTH = 1.15;
const TURN = 15;

/** All that can be done to the chosen sticker, also without a second finger. */
export function WidgetDock({ id, document, edit, select, onWrite, panel }: WidgetDockProps) {
  const { t } = useLocalization();
  const { widgets } = document;
  const widget = widgets.get(id);
  const template = widgetTemplates.find((one) => one.id === widget?.templateId);
  if (!widget || !template) return null;
  const { isFront, isBack } = widgetLayerPosition(widgets, id);

  const change = (to: (widget: VaviWidgetInstance) => VaviWidgetInstance, key: string) =>
    edit((current) => {
      const now = current.widgets.get(id);
      return now ? { ...current, widgets: new Map(current.widgets).set(id, to(now)) } : current;
    }, `${key} ${id}`);
  const resize = (factor: number) =>
    change((now) => resizeWidget(now, now.scale * factor, template.defaultRect), 'resize');
  const reorder = (direction: 'front' | 'back') =>
    edit((current) => ({ ...current, widgets: reorderWidget(current.widgets, id, direction) }));

  const tools: DockTool[] = [
    ...(isCaption(template)
      ? [{ label: t('Write'), renderIcon: drawIcon('create-outline'), onPress: onWrite }]
      : []),
    ...(template.configOptions.length > 0
      ? [
          {
            label: t('Style'),
            active: panel.isOpen,
            renderIcon: drawIcon('color-palette-outline'),
            onPress: panel.toggle,
          },
        ]
      : []),
    { label: t('Smaller'), renderIcon: drawIcon('remove-outline'), onPress: () => resize(1 / GROWTH) },
    { label: t('Larger'), renderIcon: drawIcon('add-outline'), onPress: () => resize(GROWTH) },
    {
      label: t('Turn', 'sticker'),
      renderIcon: drawIcon('refresh-outline'),
      onPress: () => change((now) => ({ ...now, rotation: (now.rotation + TURN) % 360 }), 'turn'),
    },
    ...(widgets.size > 1
      ? [
          {
            label: t('To front'),
            disabled: isFront,
            renderIcon: drawIcon('chevron-up-outline'),
            onPress: () => reorder('front'),
          },
          {
            label: t('To back'),
            disabled: isBack,
            renderIcon: drawIcon('chevron-down-outline'),
            onPress: () => reorder('back'),
          },
        ]
      : []),
    ...(template.allowMultiple
      ? [
          {
            label: t('Double', 'sticker'),
            renderIcon: drawIcon('copy-outline'),
            onPress: () => {
              const copyId = createUuidV4();
              edit((current) => ({ ...current, widgets: duplicateWidget(current.widgets, id, copyId) }));
              select({ kind: 'widget', id: copyId });
            },
          },
        ]
      : []),
    {
      label: t('Remove'),
      variant: 'danger',
      renderIcon: drawIcon('trash-outline'),
      onPress: () => {
        select(null);
        edit((current) => {
          const left = new Map(current.widgets);
          left.delete(id);
          return { ...current, widgets: left };
        });
      },
    },
  ];
  return (
    <BottomEditDock
      tools={tools}
      onPanelHeight={panel.onHeight}
      panel={
        panel.isOpen && (
          <WidgetSettings
            key={id}
            template={template}
            config={widget.config}
            onUpdate={(key, value) =>
              change((now) => ({ ...now, config: { ...now.config, [key]: value } }), key)
            }
          />
        )
      }
    />
  );
}
