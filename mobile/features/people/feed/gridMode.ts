import { createExternalStore } from '#/lib/stores/createExternalStore';

interface GridMode {
  /** The squads are being rearranged. */
  isEditing: boolean;
  isGalleryOpen: boolean;
}

/** What the title bar and the grid of squads know of each other. */
export const gridMode = createExternalStore<GridMode>({
  initialValue: { isEditing: false, isGalleryOpen: false },
});

export const setEditing = (isEditing: boolean) => gridMode.update((mode) => ({ ...mode, isEditing }));
export const openGallery = (isGalleryOpen: boolean) =>
  gridMode.update((mode) => ({ ...mode, isGalleryOpen }));
