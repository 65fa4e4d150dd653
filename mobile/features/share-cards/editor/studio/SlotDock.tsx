import { clearSlot } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import { IDENTITY_SLOT_TRANSFORM } from '@corvanta/shared/src/share-cards/collages/slotPicture';
import { DEFAULT_PHOTO_STYLE } from '@corvanta/shared/src/share-cards/photoStyle';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { drawIcon } from '#/features/share-cards/chrome/drawIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BottomEditDock } from '../../chrome/BottomEditDock';
import type { DockTool } from '../../chrome/DockToolButton';
import { PhotoToolbox } from '../../options/PhotoToolbox';
import type { DocumentEdit } from '../document/useVaviDocument';
import type { DockPanel } from './useDockPanel';

interface SlotDockProps {
  slotId: string;
  document: VaviDocument;
  edit: DocumentEdit;
  onReplace: () => void;
  onDone: () => void;
  panel: DockPanel;
}

const GROWTH = 1.2;
const MOST_ZOOM = 5;

/** All that can be done to the chosen photo or clip. */
export function SlotDock({ slotId, document, edit, onReplace, onDone, panel }: SlotDockProps) {
  const { t } = useLocalization();
  const { videoSlot } = document;
  const clip = videoSlot?.slotId === slotId ? videoSlot : null;
  const { scale } = document.photoTransforms[slotId] ?? IDENTITY_SLOT_TRANSFORM;
  const style = document.photoStyles[slotId] ?? DEFAULT_PHOTO_STYLE;
  const zoom = (factor: number) =>
    edit((current) => {
      const now = current.photoTransforms[slotId] ?? IDENTITY_SLOT_TRANSFORM;
      const next = clamp(now.scale * factor, 1, MOST_ZOOM);
      const grown = next / now.scale;
      const moved =
        next === 1 ? IDENTITY_SLOT_TRANSFORM : { scale: next, x: now.x * grown, y: now.y * grown };
      return { ...current, photoTransforms: { ...current.photoTransforms, [slotId]: moved } };
    }, `zoom ${slotId}`);

  const tools: DockTool[] = [
    { label: t('Replace'), renderIcon: drawIcon('image-outline'), onPress: onReplace },
    ...(clip
      ? []
      : [
          {
            label: t('Blur'),
            active: panel.isOpen,
            marked: Object.values(style).some((amount) => amount > 0),
            renderIcon: drawIcon('water-outline'),
            onPress: panel.toggle,
          },
        ]),
    {
      label: t('Smaller'),
      disabled: scale <= 1,
      renderIcon: drawIcon('remove-outline'),
      onPress: () => zoom(1 / GROWTH),
    },
    {
      label: t('Larger'),
      disabled: scale >= MOST_ZOOM,
      renderIcon: drawIcon('add-outline'),
      onPress: () => zoom(GROWTH),
    },
    ...(clip
      ? [
          {
            label: clip.muted ? t('Sound off') : t('Sound on'),
            active: !clip.muted,
            renderIcon: drawIcon(clip.muted ? 'volume-mute-outline' : 'volume-high-outline'),
            onPress: () =>
              edit((current) => ({ ...current, videoSlot: { ...clip, muted: !clip.muted } }), 'sound'),
          },
        ]
      : []),
    {
      label: t('Remove'),
      variant: 'danger',
      renderIcon: drawIcon('trash-outline'),
      onPress: () => {
        onDone();
        edit((current) => clearSlot(current, slotId));
      },
    },
  ];
  return (
    <BottomEditDock
      tools={tools}
      onPanelHeight={panel.onHeight}
      panel={
        panel.isOpen &&
        !clip && (
          <PhotoToolbox
            value={style}
            onChange={(key, value) =>
              edit(
                (current) => ({
                  ...current,
                  photoStyles: {
                    ...current.photoStyles,
                    [slotId]: { ...DEFAULT_PHOTO_STYLE, ...current.photoStyles[slotId], [key]: value },
                  },
                }),
                `${key} ${slotId}`,
              )
            }
          />
        )
      }
    />
  );
}
